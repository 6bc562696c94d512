import { useEffect, useEffectEvent, useState } from 'react';

import type { Task } from '@/contract/tasks';
import { sameAccount } from '@/core/cache/sessionOwner';
import { sentCountOf } from '@/core/format/taskRules';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { copyForLater, dropCopy, findCopy } from '@/device/files/copyForLater';
import type { UploadFile } from '@/device/files/UploadFile';

/** A file that was taken for a try. */
export interface TakenFile {
  file: UploadFile;
  /** Null until it has arrived. */
  assetId: string | null;
}

interface KeptFile extends TakenFile {
  /** Null where there was no room for one: the file itself may still be there. */
  copy: string | null;
}

/** The pages of an answer, the one file of other work, and what was spoken. */
const KINDS = ['pages', 'work', 'take'] as const;

/** Each try has its own. */
export const tryKey = (task: Task) => `task.${task.id}.${sentCountOf(task)}`;
/** For which child it is. */
export const childKey = (task: Task) => `${tryKey(task)}.child`;
const keyOf = (task: Task, kind: (typeof KINDS)[number]) => `${OWN_WORDS.typed}${tryKey(task)}.${kind}`;

/** The names of the files' copies, by the address at which a file lies now. */
const copies = new Map<string, string>();

let turn: Promise<unknown> = Promise.resolve();

/** One after the other, so that the newest is what stays. */
function inTurn<Result>(work: () => Promise<Result>) {
  const done = turn.then(work);
  turn = done.catch(() => undefined);
  return done;
}

const readStored = async (key: string) => JSON.parse((await ownWords.get(key)) ?? '[]') as KeptFile[];

async function findFiles(key: string): Promise<TakenFile[]> {
  const found: TakenFile[] = [];
  for (const { file, assetId, copy } of await readStored(key)) {
    const uri = (copy && (await findCopy(copy))) ?? file.uri;
    if (copy) copies.set(uri, copy);
    found.push({ file: { ...file, uri }, assetId });
  }
  return found;
}

async function store(key: string, taken: readonly TakenFile[], isWriterHere: () => boolean) {
  const before = await readStored(key);
  const kept: KeptFile[] = [];
  for (const { file, assetId } of taken) {
    const copy = copies.get(file.uri) ?? (await copyForLater(file.uri).catch(() => null));
    if (copy) copies.set(file.uri, copy);
    kept.push({ file, assetId, copy });
  }
  if (!isWriterHere()) return;
  if (kept.length) await ownWords.set(key, JSON.stringify(kept));
  else await ownWords.remove(key);
  const left = new Set(kept.map(({ copy }) => copy));
  for (const { copy } of before) {
    if (!copy || left.has(copy)) continue;
    for (const [uri, name] of copies) if (name === copy) copies.delete(uri);
    await dropCopy(copy);
  }
}

/**
 * Keeps what was taken for a try until it is sent, and brings it back when the task is opened again. Says whether that
 * has been done.
 */
export function useKeptFiles(
  task: Task,
  kind: (typeof KINDS)[number],
  taken: readonly TakenFile[],
  putBack: (files: TakenFile[]) => void,
) {
  const key = keyOf(task, kind);
  const [isWriterHere] = useState(sameAccount);
  const [isRead, setRead] = useState(false);
  const open = useEffectEvent((files: TakenFile[]) => {
    if (files.length) putBack(files);
    setRead(true);
  });
  useEffect(() => {
    let isHere = true;
    const read = inTurn(() => findFiles(key)).catch(() => []);
    void read.then((files) => isHere && open(files));
    return () => {
      isHere = false;
    };
  }, [key]);

  // The browser's own file cannot be written down.
  const now = JSON.stringify(taken.map((each) => ({ ...each, file: { ...each.file, file: undefined } })));
  useEffect(() => {
    if (isRead) inTurn(() => store(key, JSON.parse(now), isWriterHere)).catch(() => undefined);
  }, [isRead, key, now, isWriterHere]);
  return isRead;
}

/** For a try that was sent. */
export function forgetFiles(task: Task) {
  const isWriterHere = sameAccount();
  for (const kind of KINDS) inTurn(() => store(keyOf(task, kind), [], isWriterHere)).catch(() => undefined);
}
