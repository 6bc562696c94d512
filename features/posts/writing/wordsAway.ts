import { dropSteps } from '@/core/cache/dropAccount';
import { withTimeout } from '@/core/launch/withTimeout';
import { exclusively } from '@/device/exclusively';

import { storedDraft, storedKeys, writeDraft } from './textDrafts';

/** One of my own messages, as its chat lists it. */
export interface Said {
  id: string;
  body: string | null;
  /** Its files, by themselves or as their ids. */
  attachments?: readonly (string | { assetId: string })[];
  poll?: { question: string } | null;
  publishedAt?: string | null;
}

/** A group's chat, or the one with the creator. */
export interface ChatOf {
  communityId: string;
  groupId?: string;
}

/** My own messages of a chat. */
export interface MyMessages {
  /** Where whoever closed the app too early hears that their words never arrived. */
  chat?: ChatOf;
  /** Those on this phone; undefined before the first read. */
  known: () => readonly Said[] | undefined;
  /** Those of the platform: the newest, and in a long chat at least all since that time. */
  read: (since?: number) => Promise<readonly Said[]>;
}

/** Words on their way. A restart takes their answer away, but not the message. */
export interface Away {
  text: string;
  /** My messages that said the same before; undefined when nobody knew. */
  before?: string[];
  /** When they left. */
  at?: number;
  chat?: ChatOf;
  /** They failed and stand in the field again, but nobody knows whether the platform has them. */
  isBack?: true;
}

/** The phone's clock may be off by so much. */
export const CLOCK_SLACK_MS = 10 * 60_000;

/** How long a field waits to hear what became of its words. */
const PATIENCE_MS = 4000;

const AWAY = 'away.';
const awayKey = (draftKey: string) => AWAY + draftKey;

/** By field: the words of the last run, while they are looked for and after. */
const asked = new Map<string, readonly Away[]>();
/** What stands in a field again though nobody could tell whether it had arrived. */
const unclear = new Map<string, Away[]>();
/** Lets go of the words that this tab sends. */
const held = new Set<() => void>();

dropSteps.wordsAway = () => {
  asked.clear();
  unclear.clear();
  // Nobody takes their answer any more.
  for (const letGo of held) letGo();
};

const saysSo = (text: string, said: readonly Said[]) => said.filter(({ body }) => body === text.trim());

export const awayOf = (text: string, mine?: MyMessages): Away => ({
  text,
  before: mine?.known() && saysSo(text, mine.known()!).map(({ id }) => id),
  at: Date.now(),
  chat: mine?.chat,
});

const whileOnItsWay = <Result>({ at }: Away, work: () => Promise<Result>) =>
  exclusively(`zelmora.away.${at}`, work);

/**
 * Other tabs leave these words to this one until the function that it answers is called, their writer signs out, or the
 * tab is closed.
 */
export function holdAway(away: Away) {
  let letGo = () => {};
  const answered = new Promise<void>((resolve) => (letGo = resolve));
  held.add(letGo);
  void answered.then(() => held.delete(letGo));
  void whileOnItsWay(away, () => answered);
  return letGo;
}

/** Another tab may still be sending them. */
export const untilAnswered = (away: readonly Away[]) =>
  Promise.all(away.map((each) => whileOnItsWay(each, async () => undefined)));

export function keepAway(draftKey: string, away: readonly Away[]) {
  const words = [...(asked.get(draftKey) ?? []), ...away].filter(({ text }) => text.trim());
  writeDraft(awayKey(draftKey), words.length ? JSON.stringify(words) : '');
}

/** What was on its way to a chat when the app was closed; chats that were opened since look for it themselves. */
export async function awaySinceLastRun() {
  const keys = (await storedKeys(AWAY)).map((key) => key.slice(AWAY.length));
  const fields = await Promise.all(
    keys.map(async (draftKey) => {
      const away = JSON.parse((await storedDraft(awayKey(draftKey))) ?? '[]') as Away[];
      // Their writer has seen some come back, and of others nobody can tell whether they arrived.
      const words = away.filter(({ isBack, before }) => before && !isBack);
      return { chat: words[0]?.chat, words, isOpened: () => asked.has(draftKey) };
    }),
  );
  return fields.flatMap(({ chat, ...rest }) => (chat && !rest.isOpened() ? [{ chat, ...rest }] : []));
}

/** Those that are not among my messages. */
export function lostOf(away: readonly Away[], said: readonly Said[]) {
  const taken = new Set<string>();
  return away.filter(({ text, before }) => {
    const copy = before && saysSo(text, said).find(({ id }) => !before.includes(id) && !taken.has(id));
    if (copy) taken.add(copy.id);
    return !copy;
  });
}

/** Once after a restart: what became of the words that were on their way, and of those that had come back. */
export async function lookBack(draftKey: string, mine?: MyMessages) {
  if (asked.has(draftKey)) return null;
  asked.set(draftKey, []);
  const stored = await storedDraft(awayKey(draftKey));
  if (!stored) return null;
  const away = JSON.parse(stored) as Away[];
  asked.set(draftKey, away);
  await untilAnswered(away);
  // Where nobody lists my messages, none is known to have arrived.
  const since = Math.min(...away.map(({ at = Infinity }) => at));
  const said = mine ? await withTimeout(mine.read(since), PATIENCE_MS).catch(() => null) : [];
  asked.set(draftKey, []);
  if (!said) unclear.set(draftKey, away);
  const lost = said ? lostOf(away, said) : away;
  const textsOf = (words: readonly Away[]) => words.map(({ text }) => text);
  return {
    /** They are nowhere now. */
    lost: textsOf(lost.filter(({ isBack }) => !isBack)).join('\n'),
    /** They stand in the field, and in the chat as well. */
    twice: textsOf(away.filter((each) => each.isBack && !lost.includes(each))),
  };
}

const doubtOf = (draftKey: string, text: string) =>
  unclear.get(draftKey)?.find((each) => each.text.trim() === text);

export const isInDoubt = (draftKey: string, text: string) => doubtOf(draftKey, text) !== undefined;

/** Whether these words arrived before a restart, so that nobody says, or pays for, the same thing twice. */
export async function hasArrived(draftKey: string, text: string, mine: MyMessages) {
  const same = doubtOf(draftKey, text);
  if (!same) return false;
  const said = await mine.read(same.at);
  const others = unclear.get(draftKey)!.filter((each) => each !== same);
  unclear.set(draftKey, others);
  return !lostOf([same], said).length;
}
