/*
 * Answers the requests for AI texts with plain string work and a phrasebook, so the same input
 * gives the same words. Describe, polish and horoscope pass through mayWrite, which checks the
 * right to create, the pause, the creator's plan and the month's allowance, and then counts one
 * text. Translate and catch-up check access and the pause alone and leave the allowance as it is.
 */
import type { PolishMode } from '@/contract/ai';
import { aiOf } from './ai';
import { checkOneOf, checkText } from './frame/checkField';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { shownName } from './world/names';
import { planOf } from './plans';
import { mayRead, mustCreate, myGroup, mySide, personBy } from './world/access';
import type { Person } from './world/Person';
import { inOtherWords } from './world/phrasebook';
import { publishedPosts } from './world/posts';
import { previewOf } from './world/previewOf';
import type { StoredCommunity } from './world/StoredCommunity';
import type { World } from './world/World';

/** Few enough to use up by hand. */
const A_MONTH = 30;

/**
 * The count belongs to the community, not to the caller: mayWrite changes this object in place, so
 * a whole team draws on the same 30 texts.
 */
const usedBy = keptFor((_community: StoredCommunity) => ({ count: 0 }));

/**
 * Missing flags count as a pause: AI has to be switched on and not paused to get past here.
 */
function mustNotPause(me: Person) {
  const { flags } = aiOf(me);
  if (flags?.paused || !flags?.enabled) refuse(409, 'ai.paused', 'AI rests for the moment');
}

/** The creator's plan pays for what AI writes, up to so many texts a month. */
function mayWrite(world: World, me: Person, communityId: string) {
  const community = mustCreate(world, me, communityId);
  mustNotPause(me);
  // It is the creator's plan that counts, even when somebody else from the team is asking.
  if (planOf(personBy(world, community.creatorId)).plan === 'free')
    refuse(403, 'plan.pro_required', 'Writing with AI needs the Pro plan');
  const used = usedBy(community);
  // With 29 used, the request passes and makes it 30; the next one is refused.
  if (used.count >= A_MONTH) {
    const now = new Date();
    // The first of next month at midnight UTC. Month 12 rolls over by itself, so December gives 1
    // January of the next year.
    const resetsAt = new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() + 1, 1)).toISOString();
    refuse(403, 'ai.limit_reached', 'This month’s AI texts are used up', {
      used: used.count,
      allowance: A_MONTH,
      resetsAt,
    });
  }
  // refuse doesn't return, so a request that was turned away above is not counted.
  used.count += 1;
}

/**
 * Turns "  Bring   water " into "Bring water." and leaves an end mark that is there already. Empty
 * text would become a lone full stop, which is why tidy drops blank lines first.
 */
const sentence = (text: string) => {
  const clean = text.trim().replace(/\s+/g, ' ');
  return /[.!?।…]$/.test(clean) ? clean : `${clean}.`;
};
/**
 * Each line becomes a sentence of its own: "bring water", a blank line and "meet at 6" give "Bring
 * water." and "Meet at 6." on two lines.
 */
const tidy = (text: string) =>
  text
    .split('\n')
    .filter((line) => line.trim())
    .map((line) => sentence(line.trim().charAt(0).toUpperCase() + line.trim().slice(1)))
    .join('\n');

/**
 * Typed as never, so it can stand behind ?? and the result is still a string.
 */
const cannot = (): never => refuse(422, 'ai.no_words', 'AI could not put this into other words');

const POLISH: Record<PolishMode, (text: string) => string> = {
  tidy,
  // The lookbehind keeps the end mark with its sentence, and a line break also counts as the gap:
  // "come early. bring water" gives "Come early."
  shorter: (text) => sentence(tidy(text).split(/(?<=[.!?।])\s/)[0]!),
  friendlier: (text) => `Hello everyone! ${tidy(text)} 🙂`,
  hindi: (text) => inOtherWords(text, 'hi') ?? cannot(),
};

on('POST /v1/communities/{communityId}/ai/describe', ({ world, me, path, body }) => {
  mayWrite(world, me, path.communityId);
  const facts = checkText(body, 'facts', { min: 0, max: 1000 }).split('\n').filter(Boolean).map(sentence);
  const name = body.name.trim();
  if (body.style === 'hindi') return { text: `${name}: ${facts.join(' ')} सवाल हों तो बेझिझक पूछिए।` };
  if (body.style === 'short') return { text: facts.slice(0, 2).join(' ') || sentence(name) };
  const end =
    body.style === 'festive' ? 'Come and celebrate with us!' : 'Questions are welcome, just ask in the chat.';
  // An empty name drops out here instead of leaving a stray gap or full stop at the start.
  return { text: [name && sentence(name), ...facts, end].filter(Boolean).join(' ') };
});

on('POST /v1/communities/{communityId}/ai/polish', ({ world, me, path, body }) => {
  // Both fields are checked before mayWrite, so input that is refused here uses up none of the
  // month's texts.
  const mode = checkOneOf(body, 'mode', ['tidy', 'shorter', 'friendlier', 'hindi']);
  const text = checkText(body, 'text');
  mayWrite(world, me, path.communityId);
  return { text: POLISH[mode](text) };
});

const SIGNS =
  'aries taurus gemini cancer leo virgo libra scorpio sagittarius capricorn aquarius pisces'.split(' ');
const ADVICE = [
  'Begin with the small thing on your list.',
  'Someone older has the answer.',
  'Keep the evening free.',
  'Say it kindly, and say it today.',
];

on('POST /v1/communities/{communityId}/ai/horoscope', ({ world, me, path, body }) => {
  const notes = checkText(body, 'notes')
    .split(/[.\n।]/)
    .filter((note) => note.trim());
  mayWrite(world, me, path.communityId);
  // Notes and advice go round in turn. With two notes, aries and gemini share the first one;
  // advice starts over at leo, the fifth sign.
  return {
    signs: SIGNS.map((sign, at) => ({
      sign,
      text: `${sentence(notes[at % notes.length]!)} ${ADVICE[at % ADVICE.length]}`,
    })),
  };
});

on('POST /v1/communities/{communityId}/messages/{messageId}/translate', ({ world, me, path, body }) => {
  const to = checkOneOf(body, 'to', ['en', 'hi']);
  const community = mySide(world, me, path.communityId);
  mustNotPause(me);
  // The search covers just the groups the caller may read, so a message elsewhere gets the same
  // answer as one that doesn't exist.
  const message = community.groups
    .filter((group) => mayRead(community, group, me.id))
    .flatMap(({ messages }) => messages)
    .find(({ id }) => id === path.messageId);
  if (!message) return refuse(404, 'message.not_found', 'This message is no longer there');
  return { text: inOtherWords(message.body ?? '', to) ?? cannot() };
});

/** Who said what lately, and what was sent besides words. */
on('POST /v1/communities/{communityId}/groups/{groupId}/catch-up', ({ world, me, path }) => {
  const { community, group } = myGroup(world, me, path);
  mustNotPause(me);
  const readUpTo = group.members.find(({ personId }) => personId === me.id)?.readUpTo ?? '';
  // The caller's own posts are not news to them. The times are compared as text, which needs them
  // in one ISO form.
  const missed = publishedPosts(group).filter(
    ({ publishedAt, authorId }) => publishedAt! > readUpTo && authorId !== me.id,
  );
  // Picks the four longest posts, then puts them back in order of time. toSorted works on copies,
  // so missed keeps its order and its length for the count: six missed posts give a count of 6 and
  // four lines.
  const lines = missed
    .toSorted((a, b) => (b.body?.length ?? 0) - (a.body?.length ?? 0))
    .slice(0, 4)
    .toSorted((a, b) => a.publishedAt!.localeCompare(b.publishedAt!))
    .map((post) => `${shownName(world, community, group, post.authorId, me)}: ${previewOf(post)}`);
  return { count: missed.length, summary: lines.join('\n') };
});
