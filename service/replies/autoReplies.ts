/*
 * Keeps the auto-reply rules of a community and posts at most one fitting reply into a thread. The
 * two routes read and replace the same kept object that autoReply reads, so a saved list counts
 * from the next message on. Matching relies on the checks made when saving: only keyword rules
 * carry triggers, and none of these is blank.
 */
import type { AutoReplyRule } from '@/contract/autoReplies';
import type { DmMessage } from '@/contract/directMessage';
import { publishInboxRow } from '../direct/dmThreads';
import { foldText } from '@/contract/agreed/foldText';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { listOf, record, text } from '../frame/checks';
import { mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { newDmMessage, type StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';

const PATH = '/v1/communities/{communityId}/inbox/auto-replies';

const demoRules = (): AutoReplyRule[] => [
  {
    kind: 'keyword',
    triggers: ['parking', 'locker'],
    reply: 'Parking and lockers are at the east gate, open from 5:30 am.',
    enabled: true,
  },
  {
    kind: 'first_message',
    triggers: [],
    reply: 'Thanks for writing! I answer after my run.',
    enabled: false,
  },
];

const repliesOf = keptFor(({ handle }: StoredCommunity) => ({
  rules: handle === 'riverside' ? demoRules() : [],
}));

/** With a space on both sides of every word, so that "hi" is not found in "this". */
const spaced = (words: string) =>
  ` ${foldText(words).replace(/[^\p{L}\p{M}\p{N}]/gu, ' $& ')} `.replace(/\s+/g, ' ');

function isQuiet({ quietHours }: StoredCommunity, at: string) {
  if (!quietHours) return false;
  const { start, end, tz: timeZone } = quietHours;
  // Gives "HH:MM" with leading zeros, so times can be compared as text.
  const time = new Date(at).toLocaleTimeString('en-GB', { timeZone, timeStyle: 'short' });
  // Hours may run past midnight: with 22:00 to 07:00, 23:30 passes the first half and 06:59 the
  // second, while 07:00 is outside. Equal start and end mean no quiet time.
  return start <= end ? time >= start && time < end : time >= start || time < end;
}

const NIGHT_MS = 12 * 3_600_000;

/** Who writes line by line is told once a night that the team sleeps. */
const wentOutLately = ({ messages }: StoredThread, reply: string) =>
  messages.some(
    ({ autoReply: bySelf, body, createdAt }) =>
      bySelf && body === reply && Date.parse(createdAt) > Date.now() - NIGHT_MS,
  );

/** One reply at most. It is no answer: a paid question stays open. */
export function autoReply(world: World, community: StoredCommunity, thread: StoredThread, asked: DmMessage) {
  const rules = repliesOf(community).rules.filter(({ enabled }) => enabled);
  const said = spaced(asked.body ?? '');
  // Compared by identity, so the message must already be in the thread, as this very object.
  const isFirst =
    thread.messages.find(({ senderAccountId }) => senderAccountId === thread.memberId) === asked;
  // The kind decides before the place in the list: a keyword wins over a first message, and that
  // over quiet hours. Within a kind the earlier rule wins.
  const rule =
    rules.find(({ triggers }) => triggers.some((word) => said.includes(spaced(word)))) ??
    rules.find(({ kind }) => kind === 'first_message' && isFirst) ??
    rules.find(
      ({ kind, reply }) =>
        kind === 'after_hours' && isQuiet(community, asked.createdAt) && !wentOutLately(thread, reply),
    );
  if (!rule) return;
  const message = newDmMessage(thread, {
    body: rule.reply,
    senderAccountId: community.creatorId,
    autoReply: true,
  });
  // Stored before the inbox row is published, so that the row is made from a thread that holds the
  // reply.
  thread.messages.push(message);
  world.publish(`dm:${thread.id}`, { type: 'dm.message', message });
  publishInboxRow(world, community, thread);
}

const isRuleList = listOf(
  record({
    kind: (kind) => kind === 'keyword' || kind === 'first_message' || kind === 'after_hours',
    triggers: listOf(text(300, 1), 150),
    reply: text(1000, 1),
    enabled: (enabled) => typeof enabled === 'boolean',
  }),
  100,
);

/**
 * A blank trigger would become a single space in spaced() and so be found in every message.
 */
const hasItsWords = ({ kind, triggers }: AutoReplyRule) =>
  kind === 'keyword' ? triggers.length > 0 && triggers.every((word) => word.trim()) : triggers.length === 0;

on(`GET ${PATH}`, ({ world, me, path }) => repliesOf(mayManage(world, me, path.communityId, 'inbox.manage')));

on(`PUT ${PATH}`, ({ world, me, path, body }) => {
  const kept = repliesOf(mayManage(world, me, path.communityId, 'inbox.manage'));
  if (!isRuleList(body?.rules) || !body.rules.every(hasItsWords))
    refuseFields({ path: ['rules'], code: 'invalid_value' });
  // Copies the known fields only, so extra ones in the body are not kept.
  kept.rules = body.rules.map(({ kind, triggers, reply, enabled }) => ({ kind, triggers, reply, enabled }));
  return kept;
});
