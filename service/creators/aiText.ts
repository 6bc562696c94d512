/*
 * Writes, polishes and translates short texts from fixed rules and a phrasebook, and limits how
 * many a community gets each month. The writing routes check the body first, then go through
 * writeFor: staff, pause, plan and allowance in that order, and then the text is made and counted.
 * Translating a message needs read access and an AI that is not paused, and uses up no allowance.
 * The count lives in usedBy, one record per community, which usageOf brings up to the current
 * month before it is read.
 */
import { indiaDate } from '@/contract/agreed/indiaDates';
import type { AiDescribeRequest, PolishMode } from '@/contract/ai';
import { aiOf } from './ai';
import { checkOneOf, checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { planOf } from './plans';
import { mayRead, mustBeStaff, mySide, personBy } from '../world/access';
import type { Person } from '../world/Person';
import { inOtherWords } from '../world/phrasebook';
import { isSeenBy } from '../world/seenMessage';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** Few enough to use up by hand. */
const A_MONTH = 30;

/** The texts of a month in India, such as "2026-03". */
const usedBy = keptFor((_community: StoredCommunity) => ({ month: '', count: 0 }));

export function mustNotPause(me: Person) {
  const { flags } = aiOf(me);
  // Missing flags count as switched off, not as allowed.
  if (flags?.paused || !flags?.enabled) refuse(409, 'ai.paused', 'AI rests for the moment');
}

/** The creator's plan pays for what AI writes. */
export function mustHaveAi(world: World, me: Person, community: StoredCommunity) {
  // The pause is looked up for whoever writes, the plan for the community's creator, so staff can
  // write on the creator's plan.
  mustNotPause(me);
  if (planOf(personBy(world, community.creatorId)).plan === 'free')
    refuse(403, 'plan.pro_required', 'Writing with AI needs the Pro plan');
}

function usageOf(community: StoredCommunity) {
  const month = indiaDate().slice(0, 7);
  const usage = usedBy(community);
  // Nothing runs when a month ends: the first look in a new month sets the count back, in the
  // stored object itself so that spendAi adds to the same one.
  if (usage.month !== month) Object.assign(usage, { month, count: 0 });
  const [year, number] = month.split('-').map(Number);
  // Date.UTC counts months from 0, so the 1-based number already means the next month: "2026-03"
  // gives 2026-04-01, and December rolls into January. Midnight on that day in India is 18:30 UTC
  // on 31 March.
  const next = new Date(Date.UTC(year!, number!, 1)).toISOString().slice(0, 10);
  return { used: usage.count, allowance: A_MONTH, resetsAt: new Date(`${next}T00:00+05:30`).toISOString() };
}

/** Up to so many texts a month. What it could not write costs nothing. */
export function spendAi<T>(community: StoredCommunity, write: () => T): T {
  const usage = usageOf(community);
  if (usage.used >= A_MONTH)
    refuse(403, 'ai.limit_reached', 'This month’s AI texts are used up', { ...usage });
  // Counted after write returns, so a refusal thrown inside it, such as from cannot, leaves the
  // count alone. With 29 used this makes the 30th; with 30 the check above refuses.
  const written = write();
  usedBy(community).count += 1;
  return written;
}

on('GET /v1/communities/{communityId}/ai', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const hasAi = planOf(personBy(world, community.creatorId)).plan !== 'free';
  return { ...usageOf(community), ...(!hasAi && { allowance: 0 }) };
});

function writeFor<T>(world: World, me: Person, communityId: string, write: () => T): T {
  const community = mustBeStaff(world, me, communityId);
  mustHaveAi(world, me, community);
  return spendAi(community, write);
}

/** AI answers in the language of what it was given. */
export const scriptOf = (text: string) => (/[\u0900-\u097F]/.test(text) ? 'hi' : 'en');

const sentence = (text: string) => {
  const clean = text.trim().replace(/\s+/g, ' ');
  return /[.!?।…]$/.test(clean) ? clean : clean + { en: '.', hi: '।' }[scriptOf(clean)];
};
const tidy = (text: string) =>
  text
    .split('\n')
    .filter((line) => line.trim())
    .map((line) => sentence(line.trim().charAt(0).toUpperCase() + line.trim().slice(1)))
    .join('\n');

const cannot = (): never => refuse(422, 'ai.no_words', 'AI could not put this into other words');

const GREETING = { en: 'Hello everyone!', hi: 'सबको नमस्ते!' };

const POLISH: Record<PolishMode, (text: string) => string> = {
  tidy,
  // The lookbehind leaves the mark on its sentence: "come at 5. bring tea" becomes "Come at 5." A
  // line break splits as well, since tidy has ended each line with a mark.
  shorter: (text) => sentence(tidy(text).split(/(?<=[.!?।])\s/)[0]!),
  friendlier: (text) => `${GREETING[scriptOf(text)]} ${tidy(text)} 🙂`,
  hindi: (text) => inOtherWords(text, 'hi') ?? cannot(),
};

const QUESTIONS = {
  en: 'Questions are welcome, just ask in the chat.',
  hi: 'सवाल हों तो बेझिझक पूछिए।',
};

function describe(name: string, known: string[], style: AiDescribeRequest['style']) {
  // Some forms name it among the facts, too.
  const facts = known.filter((fact) => fact !== sentence(name));
  if (style === 'hindi') return `${name}: ${[...facts, QUESTIONS.hi].join(' ')}`;
  if (style === 'short') return facts.slice(0, 2).join(' ') || sentence(name);
  // All other styles are asked for in English.
  const language = style === 'details' ? scriptOf([name, ...facts].join(' ')) : 'en';
  const end = style === 'festive' ? 'Come and celebrate with us!' : QUESTIONS[language];
  return [name && sentence(name), ...facts, end].filter(Boolean).join(' ');
}

on('POST /v1/communities/{communityId}/ai/describe', ({ world, me, path, body }) => {
  // Facts become sentences here, which is why describe compares them with sentence(name) and not
  // with the bare name.
  const facts = checkText(body, 'facts', { min: 0, max: 1000 }).split('\n').filter(Boolean).map(sentence);
  const name = checkText(body, 'name', { min: 0 }).trim();
  return writeFor(world, me, path.communityId, () => ({ text: describe(name, facts, body.style) }));
});

on('POST /v1/communities/{communityId}/ai/polish', ({ world, me, path, body }) => {
  const mode = checkOneOf(body, 'mode', ['tidy', 'shorter', 'friendlier', 'hindi']);
  const text = checkText(body, 'text');
  return writeFor(world, me, path.communityId, () => ({ text: POLISH[mode](text) }));
});

const SIGNS =
  'aries taurus gemini cancer leo virgo libra scorpio sagittarius capricorn aquarius pisces'.split(' ');
const ADVICE = {
  en: [
    'Begin with the small thing on your list.',
    'Someone older has the answer.',
    'Keep the evening free.',
    'Say it kindly, and say it today.',
  ],
  hi: [
    'छोटे काम से शुरुआत कीजिए।',
    'जवाब किसी बड़े के पास है।',
    'शाम ख़ाली रखिए।',
    'जो कहना है, प्यार से और आज ही कहिए।',
  ],
};

on('POST /v1/communities/{communityId}/ai/horoscope', ({ world, me, path, body }) => {
  const notes = checkText(body, 'notes')
    .split(/[.\n।]/)
    .filter((note) => note.trim());
  return writeFor(world, me, path.communityId, () => ({
    signs: SIGNS.map((sign, at) => {
      // Notes and advice go round separately. With five notes, virgo at index 5 gets the first
      // note (5 % 5 = 0) and the second advice (5 % 4 = 1). All twelve signs together cost one
      // text.
      const note = notes[at % notes.length]!;
      const advice = ADVICE[scriptOf(note)];
      return { sign, text: `${sentence(note)} ${advice[at % advice.length]}` };
    }),
  }));
});

on('POST /v1/communities/{communityId}/messages/{messageId}/translate', ({ world, me, path, body }) => {
  const to = checkOneOf(body, 'to', ['en', 'hi']);
  const community = mySide(world, me, path.communityId);
  mustNotPause(me);
  // A message in a group the reader may not open, or one hidden from them, ends in the same 404 as
  // one that does not exist.
  const message = community.groups
    .filter((group) => mayRead(community, group, me.id))
    .flatMap((group) => group.messages.filter((each) => isSeenBy({ community, group }, each, me)))
    .find(({ id }) => id === path.messageId);
  if (!message) return refuse(404, 'message.not_found', 'This message is no longer there');
  return {
    text: inOtherWords(message.body ?? '', to) ?? refuse(422, 'ai.no_words', 'AI could not translate this'),
  };
});
