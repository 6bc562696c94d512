import { Directory, File, Paths } from 'expo-file-system';

import { randomId } from '../random';

const folder = () => new Directory(Paths.document, 'unsent');

/** Copies a file to where neither a sweep nor a full phone takes it, also when the app has ended. Names the copy. */
export async function copyForLater(uri: string): Promise<string> {
  folder().create({ intermediates: true, idempotent: true });
  const name = randomId() + (/\.\w+$/.exec(uri)?.[0] ?? '');
  await new File(uri).copy(new File(folder(), name));
  return name;
}

/** Where the copy lies now: an update of the app may move its folders. */
export async function findCopy(name: string): Promise<string | null> {
  const copy = new File(folder(), name);
  return copy.exists ? copy.uri : null;
}

export async function dropCopy(name: string): Promise<void> {
  const copy = new File(folder(), name);
  if (copy.exists) copy.delete();
}
