import type { DmConversation } from '@/contract/directMessage';
import { checkAttachments } from '../chat/checkMessage';
import { mustKeepRules } from '../chat/mustKeepRules';
import { withoutContacts } from '../chat/phrases';
import { paysOutside } from '../creators/outsidePlans';
import { checkOneOf } from '../frame/checkField';
import { say } from '../frame/words';
import {
  addWritten,
  canRead,
  dmBy,
  dmSettingsOf,
  dmSide,
  mayBeInWriting,
  pageFor,
  patchDm,
  publishInboxRow,
  tellAsked,
  threadsOf,
  threadWith,
  unreadFor,
} from './dmThreads';
import { canAlwaysWrite, sendsWork, takesFree, writesUncounted } from './freeLane';
import { payBack } from './payBack';
import { everySecond } from '../frame/everySecond';
import type { Said } from '../frame/inHindi';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { hasPaidPlace } from '../batches/fees';
import { batchesOf } from '../batches/storedBatches';
import { entryPrice, learnerAccess } from '../courses/courseView';
import { hasCome, hasPassed } from '../frame/indiaDays';
import { allCourses } from '../courses/storedCourses';
import { opensWith } from '../market/opensByItself';
import { productsOf } from '../market/storedProducts';
import { autoReply } from '../replies/autoReplies';
import { autoSend } from '../replies/autoSend';
import { paidBuyers } from '../money/paidBuyers';
import { mustMayBuyIn, takesNoMoney } from '../money/stillPayable';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { spendCredits, walletOf } from '../people/wallet';
import { groupMember, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { newDmMessage, type StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** A free message counts for a day from when it was sent. */
function allowanceOf(community: StoredCommunity, thread: StoredThread) {
  const { messages, memberId } = thread;
  const { freeDailyLimit } = dmSettingsOf(community);
  if (!freeDailyLimit || writesUncounted(community, thread)) return { freeLeftToday: null, freeSince: null };
  const since = new Date(Date.now() - DAY).toISOString();
  const used = messages
    .filter(
      ({ kind, senderAccountId, createdAt }) =>
        kind === 'free' && senderAccountId === memberId && createdAt > since,
    )
    .slice(-freeDailyLimit);
  return { freeLeftToday: freeDailyLimit - used.length, freeSince: used[0]?.createdAt ?? null };
}

/** Leaving does not end a mute for who can still write from outside. */
function mutedUntil({ members }: StoredCommunity, me: Person) {
  const until = members.find(({ personId }) => personId === me.id)?.silencedUntil;
  return until && until > new Date().toISOString() ? until : null;
}

/** Whoever pays for the door or for anything behind it, or has paid for what is free by now: they may ask for the rest. */
const isPaying = (world: World, community: StoredCommunity, me: Person) =>
  community.entry === 'payment' ||
  paysOutside(community, me.id) ||
  subscriptionsOf(world).some(
    (plan) =>
      plan.buyerId === me.id &&
      plan.communityId === community.id &&
      (opensNow(plan) || !hasCome(plan.currentPeriodEnd)),
  ) ||
  allCourses(world).some(({ course }) => {
    const { level, source } = learnerAccess(course, me.id);
    const isPaid = entryPrice(course).pricePaise > 0 || source === 'purchase';
    return course.listedIn.includes(community) && level === 'full' && isPaid;
  }) ||
  productsOf(community).some(
    ({ id }) =>
      opensWith.some((opens) => opens(community, id)) && paidBuyers(world, community, id, me.id).length > 0,
  ) ||
  batchesOf(community).some((batch) => hasPaidPlace(batch, me.id));

function whyNot(world: World, community: StoredCommunity, me: Person): Said | null {
  const thread = threadWith(community, me.id);
  if (!canRead(community, thread)) return 'Join one of the groups to write here.';
  if (canAlwaysWrite(world, community, thread)) return null;
  const { whoCanMessage } = dmSettingsOf(community);
  const groups = community.groups.filter((group) => groupMember(group, me.id));
  if (whoCanMessage === 'members' && !groups.length) return 'Join one of the groups to write here.';
  if (
    whoCanMessage === 'premium' &&
    !groups.some(({ type }) => type === 'premium') &&
    !isPaying(world, community, me)
  )
    return 'Members with a plan can write here.';
  return null;
}

/** As members read them: no paid question is offered while nothing can be paid for. */
function openSettings(world: World, community: StoredCommunity) {
  const settings = dmSettingsOf(community);
  return { ...settings, priorityEnabled: settings.priorityEnabled && !takesNoMoney(world, community) };
}

on('GET /v1/communities/{communityId}/dm', ({ world, me, path, query }): DmConversation => {
  const community = dmSide(world, me, path.communityId);
  const thread = threadWith(community, me.id);
  const reason = whyNot(world, community, me);
  return {
    threadId: thread.id,
    ...pageFor(thread, me, query),
    credits: walletOf(me).credits,
    ...allowanceOf(community, thread),
    mutedUntil: mutedUntil(community, me),
    settings: {
      ...openSettings(world, community),
      freeEnabled: takesFree(world, community, thread),
      attachmentsEnabled: dmSettingsOf(community).attachmentsEnabled || sendsWork(world, community, thread),
    },
    blocked: thread.blocked,
    whyNot: reason && say(reason, me.locale),
    hasLeft: !canRead(community, thread),
  };
});

on('POST /v1/communities/{communityId}/dm/read', ({ world, me, path }) => {
  threadWith(dmSide(world, me, path.communityId), me.id).memberReadUpTo = new Date().toISOString();
  return { ok: true };
});

on('GET /v1/communities/{communityId}/dm/settings', ({ world, me, path }) =>
  openSettings(world, dmSide(world, me, path.communityId)),
);

on('POST /v1/communities/{communityId}/dm/messages', ({ world, me, path, body }) => {
  const community = dmSide(world, me, path.communityId);
  const thread = threadWith(community, me.id);
  const settings = dmSettingsOf(community);
  const kind = checkOneOf(body, 'kind', ['free', 'priority']);
  const priority = kind === 'priority';
  checkAttachments(world, me, body.attachments);
  if (!body.body?.trim() && !body.attachments?.length)
    refuseFields({ path: ['body'], code: 'too_small', origin: 'string', minimum: 1 });
  if (thread.blocked) refuse(403, 'dm.blocked', 'You have closed this chat');
  if (mutedUntil(community, me)) refuse(403, 'membership.muted', 'You cannot write here for now');
  const reason = whyNot(world, community, me);
  if (reason) refuse(403, 'dm.not_allowed', reason);
  if (!(priority ? settings.priorityEnabled : takesFree(world, community, thread)))
    refuse(403, 'dm.lane_closed', 'This way of writing is closed');
  const isWork = sendsWork(world, community, thread);
  if (body.attachments?.length && !settings.attachmentsEnabled && !isWork)
    refuse(403, 'dm.attachments_off', 'Only words can be sent in this chat');
  if (settings.moderationEnabled)
    mustKeepRules(community, isWork ? withoutContacts(body.body ?? '') : body.body);
  if (priority) mustMayBuyIn(world, community, me);
  if (priority && (body.shownCredits ?? Infinity) < settings.priorityCredits)
    refuse(409, 'dm.price_raised', 'The price has gone up. Look at the new one, then send again');
  if (priority)
    spendCredits(me, settings.priorityCredits, {
      topic: 'priority_dm',
      payee: personBy(world, community.creatorId).displayName ?? undefined,
    });
  else if (allowanceOf(community, thread).freeLeftToday === 0)
    refuse(429, 'dm.free_used', 'No free messages are left today');

  const message = newDmMessage(thread, {
    kind,
    body: body.body || null,
    attachments: body.attachments ?? [],
    creditsSpent: priority ? settings.priorityCredits : 0,
    replyWindowEndsAt: priority
      ? new Date(Date.now() + settings.replyWindowHours * HOUR).toISOString()
      : null,
  });
  thread.fromOutside ||= !membershipOf(community, me.id);
  const mine = addWritten(world, thread, me, message, body);
  publishInboxRow(world, community, thread);
  autoReply(world, community, thread, message);
  autoSend(world, community, thread, message);
  // What was answered by itself has an alert of its own.
  if (!thread.messages.at(-1)?.autoSent) tellAsked(world, community, thread, message);
  return { ...mine, creditsLeft: walletOf(me).credits };
});

on('DELETE /v1/communities/{communityId}/dm/messages/{messageId}', ({ world, me, path }) => {
  const community = dmSide(world, me, path.communityId);
  const thread = threadWith(community, me.id);
  const message = dmBy(thread, path.messageId);
  if (message.senderAccountId !== me.id) refuse(403, 'message.not_yours', 'Only the author can delete this');
  const wasRead = message.createdAt <= thread.creatorReadUpTo;
  if (message.kind === 'priority' && wasRead && !message.deleted)
    thread.takenBack.set(message.id, new Date().toISOString());
  patchDm(world, thread, message, { deleted: true, body: null, attachments: [] });
  publishInboxRow(world, community, thread);
  return message;
});

on('POST /v1/communities/{communityId}/dm/messages/{messageId}/hide', ({ world, me, path }) => {
  threadWith(dmSide(world, me, path.communityId), me.id).hidden.add(`${me.id} ${path.messageId}`);
  return { ok: true };
});

/** Behind a closed chat no question waits for an answer. */
function setBlocked(world: World, community: StoredCommunity, me: Person, blocked: boolean) {
  const thread = threadWith(community, me.id);
  thread.blocked = blocked;
  if (thread.messages.length) publishInboxRow(world, community, thread);
}

on('POST /v1/communities/{communityId}/dm/block', ({ world, me, path }) => {
  setBlocked(world, dmSide(world, me, path.communityId), me, true);
  return { blocked: true };
});

on('DELETE /v1/communities/{communityId}/dm/block', ({ world, me, path }) => {
  setBlocked(world, dmSide(world, me, path.communityId), me, false);
  return { blocked: false };
});

on('POST /v1/communities/{communityId}/dm/typing', ({ world, me, path }) => {
  const thread = threadWith(dmSide(world, me, path.communityId), me.id);
  world.publish(`dm:${thread.id}`, { type: 'dm.typing', from: me.id });
  return { ok: true };
});

on('GET /v1/me/dm-threads', ({ world, me }) => ({
  threads: world.communities
    .filter((community) => canRead(community, { memberId: me.id }))
    .flatMap((community) =>
      threadsOf(community)
        .filter(({ memberId, messages }) => memberId === me.id && messages.length)
        .map((thread) => {
          const { displayName, avatarKey } = personBy(world, community.creatorId);
          return {
            threadId: thread.id,
            community: { id: community.id, name: community.name },
            creator: { displayName, avatarKey },
            lastMessageAt: thread.messages.at(-1)!.createdAt,
            unreadCount: unreadFor(thread, me.id),
          };
        }),
    )
    .toSorted((a, b) => b.lastMessageAt.localeCompare(a.lastMessageAt)),
}));

/** A paid question that nobody answered in time, or can answer any more, gives its credits back. */
everySecond((world) => {
  for (const community of world.communities)
    for (const thread of threadsOf(community))
      for (const message of thread.messages) {
        const { id, kind, deleted, repliedAt, refundedAt, replyWindowEndsAt } = message;
        if (kind !== 'priority' || repliedAt || refundedAt) continue;
        if (hasPassed(replyWindowEndsAt) || (deleted && !mayBeInWriting(thread, id)))
          payBack(world, community, thread, message);
      }
});
