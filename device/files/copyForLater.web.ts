import { openStore } from '../storage/browserDatabase';
import { keepFile, keptFile } from './browserFiles';
import { isOldCopy, newCopyName } from './copyNames';

interface Copy {
  blob: Blob;
  name: string;
  /** The end of its address, which tells what kind of file it is. */
  mark: string;
}

const copies = openStore<Copy>('values');
const START = 'zelmora.unsent-file.';
const keyOf = (name: string) => START + name;

/** Copies a file to where it outlasts the page. Names the copy. */
export async function copyForLater(uri: string): Promise<string> {
  const file = keptFile(uri);
  if (!file) throw new Error('This file is gone');
  const name = newCopyName();
  await copies.set(keyOf(name), { blob: file.blob, name: file.name, mark: /#.*$/.exec(uri)?.[0] ?? '' });
  return name;
}

/** The address at which this page shows it. */
export async function findCopy(name: string): Promise<string | null> {
  const copy = await copies.get(keyOf(name));
  return copy ? keepFile(copy.blob, 'unsent', copy.name, copy.mark) : null;
}

/** Some have lost their message: the page ended while they were made, or nobody can open its chat any more. */
export async function dropOldCopies(): Promise<void> {
  for (const key of await copies.keys())
    if (key.startsWith(START) && isOldCopy(key.slice(START.length))) await copies.remove(key);
}

export const dropCopy = (name: string): Promise<void> => copies.remove(keyOf(name));
