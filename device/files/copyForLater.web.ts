import { randomId } from '../random';
import { openStore } from '../storage/browserDatabase';
import { keepFile, keptFile } from './browserFiles';

interface Copy {
  blob: Blob;
  name: string;
  /** The end of its address, which tells what kind of file it is. */
  mark: string;
}

const copies = openStore<Copy>('values');
const keyOf = (name: string) => `zelmora.unsent-file.${name}`;

/** Copies a file to where it outlasts the page. Names the copy. */
export async function copyForLater(uri: string): Promise<string> {
  const file = keptFile(uri);
  if (!file) throw new Error('This file is gone');
  const name = randomId();
  await copies.set(keyOf(name), { blob: file.blob, name: file.name, mark: /#.*$/.exec(uri)?.[0] ?? '' });
  return name;
}

/** The address at which this page shows it. */
export async function findCopy(name: string): Promise<string | null> {
  const copy = await copies.get(keyOf(name));
  return copy ? keepFile(copy.blob, 'unsent', copy.name, copy.mark) : null;
}

export const dropCopy = (name: string): Promise<void> => copies.remove(keyOf(name));
