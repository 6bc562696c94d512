import type { DmMessage } from '@/contract/directMessage';
import type { AutoSentTopic } from '@/contract/replyDrafts';
import { mustHaveAi } from '../creators/aiText';
import { publishInboxRow } from '../direct/dmThreads';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { planOf } from '../creators/plans';
import { mayManage, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { newDmMessage, type StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';
import { repliesOf } from './ownWords';

const DAY = 86_400_000;

const autoSendOf = keptFor((_community: StoredCommunity) => ({ on: false }));

const TOPICS: [AutoSentTopic, RegExp][] = [
  ['refund', /\b(refunds?|money back)\b|रिफ़ंड|पैसे वापस/i],
  ['access', /\b(access|log ?in|(can[’']?t|cannot) open)\b|नहीं खुल/i],
  ['price', /\b(price|costs?|fees?)\b|फ़ीस|क़ीमत|कीमत/i],
];

/** An answer that was paid for is neither sent unread nor passed on to others. */
const topicOf = (asked: DmMessage | undefined) =>
  asked?.kind === 'free' ? TOPICS.find(([, words]) => words.test(asked.body ?? ''))?.[0] : undefined;

/** Answers a simple question with what the creator last said on its topic, unless it has an answer already. */
export function autoSend(world: World, community: StoredCommunity, thread: StoredThread, asked: DmMessage) {
  const topic = topicOf(asked);
  if (!topic || !autoSendOf(community).on || thread.enquiryId || thread.messages.at(-1) !== asked) return;
  if (planOf(personBy(world, community.creatorId)).plan === 'free') return;
  if (thread.messages.some(({ autoSent, createdAt }) => autoSent && Date.parse(createdAt) > Date.now() - DAY))
    return;
  const own = repliesOf(community).find((reply) => topicOf(reply.asked) === topic);
  if (!own) return;
  const message = newDmMessage(thread, {
    body: own.text,
    senderAccountId: community.creatorId,
    autoSent: true,
    autoSentTopic: topic,
  });
  thread.messages.push(message);
  world.publish(`dm:${thread.id}`, { type: 'dm.message', message });
  publishInboxRow(world, community, thread);
  const { displayName } = personBy(world, thread.memberId);
  notify(world, community.creatorId, {
    type: 'dm.auto_sent',
    title: {
      en: `${community.name} · Answered ${displayName} for you`,
      hi: `${community.name} · आपकी ओर से ${displayName} को जवाब भेजा`,
    },
    body: asWritten(own.text),
    communityId: community.id,
    link: `/community/${community.id}/inbox/${thread.id}`,
  });
}

on('GET /v1/communities/{communityId}/inbox/auto-send', ({ world, me, path }) =>
  autoSendOf(mayManage(world, me, path.communityId, 'inbox.manage')),
);

on('PUT /v1/communities/{communityId}/inbox/auto-send', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'inbox.manage');
  if (body.on === true) mustHaveAi(world, me, community);
  return Object.assign(autoSendOf(community), { on: body.on === true });
});
