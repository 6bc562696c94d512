import { Directory, File, Paths } from 'expo-file-system';

export interface CacheFile {
  uri: string;
  /** Its last change, when the phone says so. */
  modified: number | null;
}

const filesIn = (folder: Directory): CacheFile[] =>
  folder
    .list()
    .flatMap((entry) =>
      entry instanceof Directory
        ? filesIn(entry)
        : [{ uri: entry.uri, modified: entry.modificationTime ?? null }],
    );

/** The files in these folders of the app's cache, and in the folders below them. */
export const cacheFiles = (folders: readonly string[]): CacheFile[] =>
  folders.flatMap((name) => {
    try {
      const folder = new Directory(Paths.cache, name);
      return folder.exists ? filesIn(folder) : [];
    } catch {
      return [];
    }
  });

/** The bytes that it freed. */
export function deleteFile(uri: string): number {
  try {
    const file = new File(uri);
    const size = file.size ?? 0;
    file.delete();
    return size;
  } catch {
    return 0;
  }
}

function measured(read: () => number | null): number | null {
  try {
    return read();
  } catch {
    return null;
  }
}

export const cacheBytes = () => measured(() => Paths.cache.size);
export const freeBytes = () => measured(() => Paths.availableDiskSpace);

/** Empties the app's cache folder but for these files. What cannot be deleted stays, and the rest goes on. */
export function emptyCache(held: ReadonlySet<string>) {
  const holdsOne = (folder: Directory) => [...held].some((uri) => uri.startsWith(folder.uri));
  const empty = (folder: Directory) => {
    for (const entry of folder.list()) {
      try {
        if (entry instanceof Directory && holdsOne(entry)) empty(entry);
        else if (!held.has(entry.uri)) entry.delete();
      } catch {
        // Another part of the app may be writing there.
      }
    }
  };
  try {
    empty(Paths.cache);
  } catch {
    // A folder that cannot be read is measured again, not emptied.
  }
}
