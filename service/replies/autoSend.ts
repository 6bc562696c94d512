import type { DmMessage } from '@/contract/directMessage';
import type { AutoSentTopic } from '@/contract/replyDrafts';
import { withoutContacts } from '../chat/phrases';
import { mustHaveAi } from '../creators/aiText';
import { answerers, dmWords, publishInboxRow } from '../direct/dmThreads';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { planOf } from '../creators/plans';
import { mayManage, mayRead, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { newDmMessage, type StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';
import { announcedFor, repliesOf } from './ownWords';

const DAY = 86_400_000;

const autoSendOf = keptFor((_community: StoredCommunity): { onSince: string | null } => ({ onSince: null }));

/** It ends with Pro, also for whoever comes back to Pro later: what goes out unread is asked about anew. */
function isOn(world: World, community: StoredCommunity) {
  const { plan, planStartedAt = '' } = planOf(personBy(world, community.creatorId));
  const { onSince } = autoSendOf(community);
  return plan !== 'free' && onSince !== null && onSince >= planStartedAt;
}

const TOPICS: Record<AutoSentTopic, RegExp> = {
  refund: /\b(refunds?|money back)\b|रिफ़ंड|पैसे वापस/i,
  access: /\b(access|log ?in|(can[’']?t|cannot) open)\b|नहीं खुल/i,
  price: /\b(price|costs?|fees?)\b|फ़?ीस|क़?ीमत/i,
};
const topics = Object.keys(TOPICS) as AutoSentTopic[];

/** An answer that was paid for is neither sent unread nor passed on to others. */
const topicOf = (asked: DmMessage | undefined) =>
  asked?.kind === 'free' ? topics.find((topic) => TOPICS[topic].test(asked.body ?? '')) : undefined;

const PRICE = /(?:₹|\brs\.?|र[ुू]\.?)\s*\d[\d,]*|\d[\d,]*(?=\s*(?:\/-|rs\b|rupees?\b|र[ुू]))/i;
const SUM = new RegExp(String.raw`${PRICE.source}|\d[\d,]{2,}`, 'gi');

/** "₹1,499" and "1499" are one. Days and hours are none, and "₹49", "Rs 49" and "49/-" are. */
const sumsIn = (text: string) => (text.match(SUM) ?? []).map((sum) => sum.replaceAll(/\D/g, ''));

/** "I have paid the fees" asks for no price, and its answer is for that member alone. */
const ASKS_PRICE =
  /^\P{L}*(price|costs?|fees?)\P{L}*$|\b(what|how much)\b.*\b(price|costs?|fees?)\b|(price|fees?|फ़?ीस|क़?ीमत) (kitn|kya h|कितन|क्या ह)/iu;

const asksPrice = (asked: DmMessage | undefined) => ASKS_PRICE.test(asked?.body ?? '');

const LATELY = 90 * DAY;

/**
 * What was told to one member may be about that member alone, so only a price that several had asked for goes to the next.
 * "I have sent it back" is untrue for others even then, and how buyers got in, by a link or a password, is what they paid
 * for: all else is answered from what is announced. Where another price was told lately, it has changed, or is that of
 * something else.
 */
function commonAnswer(
  community: StoredCommunity,
  { memberId }: StoredThread,
  question: DmMessage,
  topic: AutoSentTopic,
) {
  if (topic !== 'price') {
    const groups = community.groups.filter((group) => mayRead(community, group, memberId));
    const lines = announcedFor({ ...community, groups }, question.body ?? '');
    return lines.find((line) => TOPICS[topic].test(line));
  }
  if (!asksPrice(question)) return undefined;
  const replies = repliesOf(community);
  const readers = (text: string) =>
    new Set(replies.flatMap((each) => (each.text === text ? each.memberId : [])));
  const told = replies.filter(({ asked }) => topicOf(asked) === topic);
  const isPrice = (text: string) => PRICE.test(text) && withoutContacts(text) === text;
  const answer =
    told.find(({ asked, text }) => asksPrice(asked) && isPrice(text) && readers(text).size > 1)?.text ?? '';
  const isOther = (sum: string) => !sumsIn(answer).includes(sum);
  const isDoubtful = told.some(
    ({ at, text }) => Date.parse(at) > Date.now() - LATELY && sumsIn(text).some(isOther),
  );
  return isDoubtful ? undefined : answer;
}

/** Answers a simple question in the creator's own words, unless it has an answer already. */
export function autoSend(world: World, community: StoredCommunity, thread: StoredThread, asked: DmMessage) {
  const topic = topicOf(asked);
  if (!topic || !isOn(world, community) || thread.enquiryId || thread.messages.at(-1) !== asked) return;
  if (thread.messages.some(({ autoSent, createdAt }) => autoSent && Date.parse(createdAt) > Date.now() - DAY))
    return;
  const answer = commonAnswer(community, thread, asked, topic);
  if (!answer) return;
  const message = newDmMessage(thread, {
    body: answer,
    senderAccountId: community.creatorId,
    autoSent: true,
    autoSentTopic: topic,
  });
  thread.messages.push(message);
  world.publish(`dm:${thread.id}`, { type: 'dm.message', message });
  publishInboxRow(world, community, thread);
  const { displayName } = personBy(world, thread.memberId);
  for (const personId of answerers(community, thread))
    notify(world, personId, {
      type: 'dm.auto_sent',
      title: {
        en: `${community.name} · Answered ${displayName} for you`,
        hi: `${community.name} · आपकी ओर से ${displayName} को जवाब भेजा`,
      },
      // Nobody else hears of the question: without it a wrong answer looks like a right one. The list of alerts leaves out
      // what follows a dot.
      body: () => {
        if (!answerers(community, thread).includes(personId)) return null;
        return asked.deleted || message.deleted
          ? dmWords(message)()
          : asWritten(`“${asked.body}” ${message.body}`);
      },
      communityId: community.id,
      link: `/community/${community.id}/inbox/${thread.id}`,
    });
}

on('GET /v1/communities/{communityId}/inbox/auto-send', ({ world, me, path }) => ({
  on: isOn(world, mayManage(world, me, path.communityId, 'inbox.manage')),
}));

on('PUT /v1/communities/{communityId}/inbox/auto-send', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'inbox.manage');
  if (body.on === true) mustHaveAi(world, me, community);
  autoSendOf(community).onSince = body.on === true ? new Date().toISOString() : null;
  return { on: isOn(world, community) };
});
