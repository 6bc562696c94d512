import { Directory, File, Paths } from 'expo-file-system';

import { isOldCopy, newCopyName } from './copyNames';

const folder = () => new Directory(Paths.document, 'unsent');

/** Copies a file to where neither a sweep nor a full phone takes it, also when the app has ended. Names the copy. */
export async function copyForLater(uri: string): Promise<string> {
  folder().create({ intermediates: true, idempotent: true });
  const name = newCopyName() + (/\.\w+$/.exec(uri)?.[0] ?? '');
  try {
    await new File(uri).copy(new File(folder(), name));
  } catch (error) {
    // A full phone keeps the part that it had room for.
    await dropCopy(name);
    throw error;
  }
  return name;
}

/** Where the copy lies now: an update of the app may move its folders. */
export async function findCopy(name: string): Promise<string | null> {
  const copy = new File(folder(), name);
  return copy.exists ? copy.uri : null;
}

/** Some have lost their message: the app ended while they were made, or nobody can open its chat any more. */
export async function dropOldCopies(): Promise<void> {
  if (folder().exists) for (const copy of folder().list()) if (isOldCopy(copy.name)) copy.delete();
}

export async function dropCopy(name: string): Promise<void> {
  const copy = new File(folder(), name);
  if (copy.exists) copy.delete();
}
