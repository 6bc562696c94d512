import type { MessageAttachment } from '@/contract/groupMessage';
import { keepTrying } from '@/core/boot/keepTrying';
import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';
import { withTimeout } from '@/core/launch/withTimeout';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { copyForLater, dropCopy, dropOldCopies, findCopy } from '@/device/files/copyForLater';
import type { UploadFile } from '@/device/files/UploadFile';
import { CLOCK_SLACK_MS, type MyMessages, type Said } from '@/features/posts/writing/wordsAway';

import { changeFiles, fileOfUpload, filesOf, type HeldFiles, useHeldFiles } from '../attach/heldFiles';
import { loadWays } from '../attach/useAttachments';
import { isPlain, type MessageOptions, PLAIN, trimmedPoll } from '../composer/MessageOptions';
import type { VoiceTake } from '../voice/VoiceTake';
import { changeWork, isLeaving, noteLookUp, onWork, workOf } from './messageInWork';

/** What a composer holds beside its text, as it waits for the next start of the app. */
interface KeptMessage {
  done: MessageAttachment[];
  locals: HeldFiles['locals'];
  /** Files that were on their way, or had failed. */
  waiting: UploadFile[];
  take: VoiceTake | null;
  options: MessageOptions;
  /** When it was sent, as long as nobody has said that it went out: it may have arrived. */
  leftAt?: number;
}

interface Host {
  mine?: MyMessages;
  upload: (file: UploadFile) => Promise<unknown>;
}

/** The names of the files' copies, by the address at which a file lies now. */
type Copies = Map<string, string>;

/** After that it stands in its composer again, and is looked for once more before it is sent. */
const PATIENCE_MS = 30_000;

const keyOf = (composer: string) => OWN_WORDS.messages + composer;

/** Those that are looked after, with what ends that. */
const followed = new Map<string, () => void>();

dropSteps.keptMessages = () => {
  for (const stop of followed.values()) stop();
  followed.clear();
};

/** Those that are not uploaded yet, also while one is looked at before it goes up, for the first time or again. */
function waitingIn({ done, pending, preparing, locals }: HeldFiles): UploadFile[] {
  const uploaded = new Set(done.map(({ assetId }) => locals[assetId]?.uri));
  const files = [...pending.map(({ key }) => fileOfUpload(key)), ...preparing.map(({ file }) => file)];
  const waiting = files.flatMap((file) => (file && !uploaded.has(file.uri) ? [file] : []));
  return [...new Map(waiting.map((file) => [file.uri, { ...file, file: undefined }])).values()];
}

function messageOf(composer: string): KeptMessage {
  const files = filesOf(composer);
  const { done, locals } = files;
  const { take, options } = workOf(composer);
  return {
    done,
    locals: Object.fromEntries(done.flatMap(({ assetId: id }) => (locals[id] ? [[id, locals[id]]] : []))),
    waiting: waitingIn(files),
    take,
    options,
  };
}

async function store(composer: string, message: KeptMessage, copies: Copies) {
  const { done, locals, waiting, take, options } = message;
  const isWriterHere = sameAccount();
  const files = new Set(
    [...Object.values(locals), ...waiting, ...(take ? [take] : [])].map(({ uri }) => uri),
  );
  for (const uri of files) {
    // Without room for a copy the file is there until the app ends, as it is now.
    const name = copies.get(uri) ?? (await copyForLater(uri).catch(() => null));
    if (name) copies.set(uri, name);
  }
  if (!isWriterHere()) return;
  if (done.length || files.size || !isPlain(options))
    await ownWords.set(keyOf(composer), JSON.stringify({ ...message, copies: [...copies] }));
  else await ownWords.remove(keyOf(composer));
  for (const [uri, name] of copies) {
    if (files.has(uri)) continue;
    copies.delete(uri);
    await dropCopy(name);
  }
}

/** My messages as the platform has them, once it answers; null when nobody can tell for a while. */
function saidBy(read: MyMessages['read']) {
  let stop = () => {};
  const said = new Promise<readonly Said[]>((resolve) => {
    stop = keepTrying(read, resolve);
  });
  return withTimeout(said, PATIENCE_MS)
    .catch(() => null)
    .finally(() => stop());
}

async function readStored(composer: string, copies: Copies): Promise<KeptMessage | null> {
  const text = await ownWords.get(keyOf(composer));
  if (!text) return null;
  const stored = JSON.parse(text) as { copies: [string, string][] };
  const found = new Map<string, string>();
  for (const [uri, name] of stored.copies) {
    const copy = await findCopy(name);
    if (!copy) continue;
    found.set(uri, copy);
    copies.set(copy, name);
  }
  return JSON.parse(text, (key, value: unknown) => {
    if (key === 'uri') return found.get(value as string) ?? '';
    return key === 'sendAt' ? new Date(value as string) : value;
  }) as KeptMessage;
}

/** Whether its poll stands in the chat. The same question may have been asked before. */
const hasPollIn = (said: readonly Said[], { options: { poll }, leftAt = 0 }: KeptMessage) =>
  Boolean(poll) &&
  said.some(
    (one) =>
      one.poll?.question === trimmedPoll(poll!).question &&
      (!one.publishedAt || Date.parse(one.publishedAt) > leftAt - CLOCK_SLACK_MS),
  );

/** What is left of a message when its poll or some of its files stand in the chat. A voice note goes by itself. */
function withoutArrived(message: KeptMessage, said: readonly Said[]): KeptMessage {
  const { done, take, options } = message;
  const arrived = new Set(
    said.flatMap(({ attachments = [] }) =>
      attachments.map((file) => (typeof file === 'string' ? file : file.assetId)),
    ),
  );
  const gone = done.filter(({ assetId }) => arrived.has(assetId));
  const isNote = isNoteOf(message);
  return {
    ...message,
    done: done.filter((file) => !gone.includes(file)),
    take: gone.some(isNote) ? null : take,
    options: gone.every(isNote) && !hasPollIn(said, message) ? options : PLAIN,
  };
}

const isNoteOf =
  ({ take, locals }: KeptMessage) =>
  ({ assetId }: MessageAttachment) =>
    Boolean(take?.uri) && locals[assetId]?.uri === take?.uri;

/** Puts back what was there, before what has been added since. */
function putBack(composer: string, message: KeptMessage, upload: Host['upload']) {
  const { locals, waiting, take } = message;
  const isNote = isNoteOf(message);
  // A note that waits is uploaded anew when it is sent.
  const done = message.done.filter((file) => !isNote(file));
  if (done.length)
    changeFiles(composer, (held) => ({
      done: [...done, ...held.done],
      locals: { ...locals, ...held.locals },
    }));
  const now = workOf(composer);
  if (take?.uri && !now.take) changeWork(composer, { take });
  if (isPlain(now.options)) changeWork(composer, { options: message.options });
  for (const file of waiting) if (file.uri && file.uri !== take?.uri) void upload(file);
}

/** Takes out what had been put back though it had arrived. What was added since stays. */
function takeOutArrived(composer: string, earlier: KeptMessage, said: readonly Said[]) {
  const left = withoutArrived(earlier, said);
  const gone = new Set(earlier.done.flatMap((file) => (left.done.includes(file) ? [] : file.assetId)));
  changeFiles(composer, ({ done }) => ({ done: done.filter(({ assetId }) => !gone.has(assetId)) }));
  const { take, options } = workOf(composer);
  if (!left.take && take && take.uri === earlier.take?.uri) changeWork(composer, { take: null });
  if (left.options !== earlier.options && options === earlier.options)
    changeWork(composer, { options: left.options });
}

/**
 * Keeps the files, the voice note and the choices of a composer on this device until they are sent or thrown away,
 * and brings back those of the last run.
 */
export async function keepMessage(composer: string, { mine, upload }: Host) {
  if (followed.has(composer)) return;
  if (!followed.size) void dropOldCopies().catch(() => undefined);
  let isOver = false;
  followed.set(composer, () => {
    isOver = true;
  });
  const copies: Copies = new Map();
  const earlier = await readStored(composer, copies).catch(() => null);
  const read = async () => (isOver ? [] : mine!.read(earlier?.leftAt));
  const said = earlier?.leftAt && mine ? await saidBy(read) : null;
  // Without the code that uploads them, the files would be given up.
  if (earlier?.waiting.length) await new Promise((resolve) => void keepTrying(loadWays, resolve));
  if (isOver) return;
  if (earlier) putBack(composer, withoutArrived(earlier, said ?? []), upload);
  if (earlier?.leftAt && mine && !said)
    noteLookUp(composer, async () => takeOutArrived(composer, earlier, await mine.read(earlier.leftAt)));

  // Files of a message whose answer was lost, or that could not be looked for.
  const inDoubt = new Set(earlier?.leftAt && !said ? earlier.done.map(({ assetId }) => assetId) : []);
  let leftAt = earlier?.leftAt;
  let last = '';
  let turn = Promise.resolve();
  async function look() {
    if (isOver) return;
    const message = messageOf(composer);
    const leaves = isLeaving(composer);
    if (leaves) for (const { assetId } of message.done) inDoubt.add(assetId);
    if (!leaves && !message.done.some(({ assetId }) => inDoubt.has(assetId))) leftAt = undefined;
    else message.leftAt = leftAt ??= Date.now();
    const text = JSON.stringify(message);
    if (text === last) return;
    last = text;
    await store(composer, message, copies).catch(() => undefined);
  }
  const follow = () => {
    turn = turn.then(look);
  };
  const stops = [useHeldFiles.subscribe(follow), onWork(follow)];
  followed.set(composer, () => {
    isOver = true;
    for (const stop of stops) stop();
  });
  follow();
}
