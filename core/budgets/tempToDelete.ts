/** A file that a picker, a recorder or a share left behind is of no use after this time. */
export const TEMP_MAX_AGE_MS = 2 * 60 * 60 * 1000;

/** Where such files lie, inside the app's cache folder. */
export const TEMP_DIRS = [
  'ImagePicker',
  'DocumentPicker',
  'ImageManipulator',
  'Camera',
  'Audio',
  'ExpoAudio',
  'story',
  'shared',
] as const;

export interface TempFile {
  uri: string;
  /** Its last change, when the phone says so. */
  modified?: number | null;
}

/** The old files, or with `force` all of them; never one that is still in use. */
export function tempToDelete(
  files: readonly TempFile[],
  now: number,
  held: Iterable<string>,
  { maxAge = TEMP_MAX_AGE_MS, force = false } = {},
) {
  const inUse = new Set(held);
  return files
    .filter(({ uri }) => !inUse.has(uri) && !inUse.has(uri.replace(/^file:\/\//, '')))
    .filter(({ modified }) => force || (typeof modified === 'number' && now - modified > maxAge))
    .map(({ uri }) => uri);
}
