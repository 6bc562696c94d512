export const MAX_RESUME_URLS = 20;
export const RESUME_URL_DAYS = 7;

/** An upload that can go on where it stopped. */
export interface SavedUpload {
  creationTime?: string | null;
  /** The file's fingerprint, "::" and when the upload was saved. */
  urlStorageKey: string;
}

type SavedUploads<Upload> = Record<string, Upload[]>;

function timeOf({ creationTime, urlStorageKey }: SavedUpload) {
  const created = Date.parse(creationTime ?? '');
  if (!Number.isNaN(created)) return created;
  const saved = urlStorageKey.includes('::') ? Number(urlStorageKey.split('::').at(-1)) : 0;
  return Number.isFinite(saved) ? saved : 0;
}

/** Forgets old uploads and, over all files together, all but the newest. */
export function pruneResumeUrls<Upload extends SavedUpload>(
  saved: Readonly<SavedUploads<Upload>>,
  now: number,
  { max = MAX_RESUME_URLS, days = RESUME_URL_DAYS } = {},
) {
  const kept: SavedUploads<Upload> = {};
  Object.entries(saved)
    .flatMap(([file, uploads]) => uploads.map((upload) => ({ file, upload, time: timeOf(upload) })))
    .filter(({ time }) => time >= now - days * 86_400_000)
    .toSorted((a, b) => b.time - a.time)
    .slice(0, max)
    .forEach(({ file, upload }) => (kept[file] ??= []).push(upload));
  return kept;
}
