import { dropFile, keptFile, keptFiles } from './browserFiles';

/** What the app picked or made, under the folders that a phone would keep it in. */
export const cacheFiles = (folders: readonly string[]) =>
  keptFiles().filter(({ folder }) => folders.includes(folder));

/** The bytes that it freed. */
export function deleteFile(uri: string): number {
  const size = keptFile(uri)?.blob.size ?? 0;
  dropFile(uri);
  return size;
}

export const cacheBytes = (): number | null => keptFiles().reduce((sum, { blob }) => sum + blob.size, 0);
export const freeBytes = (): number | null => null;

export function emptyCache(held: ReadonlySet<string>) {
  for (const { uri } of keptFiles()) if (!held.has(uri)) dropFile(uri);
}
