import { create } from 'zustand';

import type { MessageAttachment } from '@/contract/groupMessage';
import { dropSteps } from '@/core/cache/dropAccount';
import type { UploadFile } from '@/device/files/UploadFile';
import { holdFile } from '@/media/storage/holdFile';
import type { UploadHandle } from '@/media/uploads/startUpload';
import type { StorageFullReply } from '@/media/uploads/UploadLimitReply';

/** A file that is on its way, or did not get through. */
export interface PendingUpload {
  key: string;
  name: string;
  /** From 0 to 100. */
  pct: number;
  error: string | null;
  uri: string;
  media: boolean;
  /** Today's uploads are used up. */
  limit?: boolean;
  full?: StorageFullReply;
}

/** A file that did not go up because of a limit: no second try would change that. */
export const isOverLimit = ({ limit, full }: PendingUpload) => Boolean(limit || full);

/** What this device knows of a file that is uploaded. */
interface LocalFile {
  uri: string;
  size: number | null;
  /** Among the files that were picked with it. */
  place?: number;
}

export interface HeldFiles {
  done: MessageAttachment[];
  pending: PendingUpload[];
  locals: Readonly<Record<string, LocalFile>>;
  /** Works that may bring another file, or send one again; with that file, where it is known. */
  preparing: readonly { file?: UploadFile }[];
}

export const NO_FILES: HeldFiles = { done: [], pending: [], locals: {}, preparing: [] };

/** The files of what people write, by who holds them. A composer's stay while its chat is left. */
export const useHeldFiles = create<Readonly<Record<string, HeldFiles>>>(() => ({}));

interface RunningUpload {
  file: UploadFile;
  place: number;
  handle?: UploadHandle;
  release: () => void;
}

let lastPlace = 0;

/** Behind all that were picked before, also by an app that was ended since. */
export const nextPlace = () => (lastPlace = Math.max(lastPlace + 1, Date.now()));

/** With a file that has arrived. Small ones overtake large ones; those of a draft stay in front. */
export function inPlace({ done, locals }: HeldFiles, file: MessageAttachment, place: number) {
  const before = done.findLastIndex(({ assetId }) => (locals[assetId]?.place ?? 0) < place);
  return done.toSpliced(before + 1, 0, file);
}

/** The uploads that run or have failed, by their key. */
const uploads = new Map<string, RunningUpload>();

export const isHeldUpload = (key: string) => uploads.has(key);
export const fileOfUpload = (key: string) => uploads.get(key)?.file;

/** One that failed is sent again from the same file: until it is dropped or through, nothing sweeps that away. */
export function holdUpload(key: string, file: UploadFile, place = nextPlace()) {
  const upload: RunningUpload = { file, place, release: holdFile(file.uri) };
  uploads.set(key, upload);
  return upload;
}

export function endUpload(key: string) {
  const upload = uploads.get(key);
  uploads.delete(key);
  upload?.release();
  return upload;
}

dropSteps.heldFiles = () => {
  for (const key of uploads.keys()) endUpload(key);
  useHeldFiles.setState({}, true);
};

export const filesOf = (holder: string) => useHeldFiles.getState()[holder] ?? NO_FILES;

export const isUploading = ({ pending, preparing }: HeldFiles) =>
  preparing.length > 0 || pending.some(({ error }) => error === null);

export const useHoldsFiles = (holder: string) =>
  useHeldFiles((all) => {
    const files = all[holder] ?? NO_FILES;
    return files.done.length + files.pending.length + files.preparing.length > 0;
  });

export const changeFiles = (holder: string, change: (files: HeldFiles) => Partial<HeldFiles>) =>
  useHeldFiles.setState((all) => {
    const files = all[holder] ?? NO_FILES;
    return { [holder]: { ...files, ...change(files) } };
  });

/** While this runs, nothing may be sent without the file. */
export async function whilePreparing<T>(
  holder: string,
  work: () => Promise<T>,
  file?: UploadFile,
): Promise<T> {
  const one = { file };
  changeFiles(holder, ({ preparing }) => ({ preparing: [...preparing, one] }));
  try {
    return await work();
  } finally {
    changeFiles(holder, ({ preparing }) => ({ preparing: preparing.filter((each) => each !== one) }));
  }
}

/** Nobody waits for them any more: what is still on its way would only cost data. */
export function letGoOfFiles(holder: string) {
  for (const { key } of filesOf(holder).pending) endUpload(key)?.handle?.abort();
  const { [holder]: _gone, ...others } = useHeldFiles.getState();
  useHeldFiles.setState(others, true);
}
