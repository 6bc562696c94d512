import { useEffect, useEffectEvent, useState } from 'react';

import type { Task } from '@/contract/tasks';
import { sameAccount } from '@/core/cache/sessionOwner';
import { sentCountOf } from '@/core/format/taskRules';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { copyForLater, dropCopy, findCopy } from '@/device/files/copyForLater';
import type { UploadFile } from '@/device/files/UploadFile';
import type { VoiceTake } from '@/features/chat/voice/VoiceTake';

/** A file that was taken for a try. */
export interface TakenFile {
  file: UploadFile;
  /** Null until it has arrived. */
  assetId: string | null;
}

export const fileOf = ({ ms, ...file }: VoiceTake): UploadFile => ({ ...file, durationSeconds: ms / 1000 });

export const takeOfFile = ({ durationSeconds = 0, ...file }: UploadFile): VoiceTake => ({
  ...file,
  ms: Math.round(durationSeconds * 1000),
});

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
export const filesKey = (task: Task, kind: (typeof KINDS)[number]) => `${tryKey(task)}.${kind}`;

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

/** Keeps files until they are sent, and brings them back when their page is opened again. Says whether that has been done. */
export function useKeptFiles(
  name: string,
  taken: readonly TakenFile[],
  putBack: (files: TakenFile[]) => void,
) {
  const key = OWN_WORDS.typed + name;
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

/** For what was sent. */
export function forgetFilesOf(name: string) {
  const isWriterHere = sameAccount();
  inTurn(() => store(OWN_WORDS.typed + name, [], isWriterHere)).catch(() => undefined);
}

/** For a try that was sent. */
export const forgetFiles = (task: Task) => KINDS.forEach((kind) => forgetFilesOf(filesKey(task, kind)));
