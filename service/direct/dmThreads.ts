import type { DmMessage, DmPage, DmSettings, InboxThreadItem } from '@/contract/directMessage';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { may, personBy } from '../world/access';
import { demoChats, demoDmSettings } from '../world/demoChats';
import type { StoredCommunity } from '../world/StoredCommunity';
import { newThread, type StoredThread } from '../world/StoredThread';
import type { World } from '../world/World';

export const dmSettingsOf = keptFor(({ handle }: StoredCommunity): DmSettings => ({
  freeEnabled: true,
  priorityEnabled: true,
  priorityCredits: 20,
  replyWindowHours: 24,
  whoCanMessage: 'members',
  freeDailyLimit: 3,
  moderationEnabled: true,
  attachmentsEnabled: true,
  priorityTopics: [],
  ...structuredClone(demoDmSettings[handle]),
}));

export const threadsOf = keptFor((community: StoredCommunity) => demoChats(community));

export const threadBy = (community: StoredCommunity, threadId: string): StoredThread =>
  threadsOf(community).find(({ id }) => id === threadId) ??
  refuse(404, 'dm.thread_not_found', 'This chat does not exist');

export function threadWith(community: StoredCommunity, memberId: string): StoredThread {
  const found = threadsOf(community).find((thread) => thread.memberId === memberId);
  if (found) return found;
  const thread = newThread(nextId(), memberId);
  threadsOf(community).push(thread);
  return thread;
}

/** Newest first, without what the reader has hidden. */
export function pageFor(
  { messages, hidden }: StoredThread,
  readerId: string,
  { limit, before }: { limit?: string; before?: string },
): DmPage {
  const end = before
    ? Math.max(
        0,
        messages.findIndex(({ id }) => id === before),
      )
    : messages.length;
  const shown = messages.slice(0, end).filter(({ id }) => !hidden.has(`${readerId} ${id}`));
  const count = Number(limit) || 50;
  return { messages: shown.toReversed().slice(0, count), hasOlder: shown.length > count };
}

/** Of several paid questions, the one that lapses first. */
export const openQuestion = ({ messages }: StoredThread) =>
  messages
    .filter(({ kind, repliedAt, refundedAt }) => kind === 'priority' && !repliedAt && !refundedAt)
    .toSorted((a, b) => a.replyWindowEndsAt!.localeCompare(b.replyWindowEndsAt!))[0];

export const unreadFor = (thread: StoredThread, readerId: string) => {
  const upTo = readerId === thread.memberId ? thread.memberReadUpTo : thread.creatorReadUpTo;
  const fromMember = readerId !== thread.memberId;
  return thread.messages.filter(
    ({ createdAt, senderAccountId }) =>
      createdAt > upTo && (senderAccountId === thread.memberId) === fromMember,
  ).length;
};

/** The thread as a row of the creator's inbox. */
export function inboxRow(world: World, community: StoredCommunity, thread: StoredThread): InboxThreadItem {
  const membership = community.members.find(({ personId }) => personId === thread.memberId);
  const { displayName, avatarKey } = personBy(world, thread.memberId);
  const last = thread.messages.at(-1);
  const question = openQuestion(thread);
  return {
    id: thread.id,
    communityId: community.id,
    member: {
      membershipId: membership?.id ?? '',
      displayName,
      alias: membership?.alias ?? displayName,
      avatarKey,
    },
    unread: unreadFor(thread, community.creatorId) > 0,
    lastMessageAt: last?.createdAt ?? '',
    lastMessage: last
      ? {
          body: last.body,
          kind: last.kind,
          fromCreator: last.senderAccountId !== thread.memberId,
          createdAt: last.createdAt,
        }
      : null,
    openPriority: question
      ? {
          messageId: question.id,
          creditsSpent: question.creditsSpent,
          paidPaise: question.creditsSpent * 100,
          replyWindowEndsAt: question.replyWindowEndsAt,
        }
      : null,
  };
}

/** Tells the creator, and those of the team who answer for the creator, how a thread stands now. */
export function publishInboxRow(world: World, community: StoredCommunity, thread: StoredThread) {
  const row = inboxRow(world, community, thread);
  for (const personId of [community.creatorId, ...community.team.map((grant) => grant.personId)])
    if (may(community, personId, 'inbox.manage'))
      world.publish(`user:${personId}`, { type: 'inbox.thread', communityId: community.id, thread: row });
}

/** Changes a message for both sides. */
export function patchDm(world: World, thread: StoredThread, message: DmMessage, patch: Partial<DmMessage>) {
  Object.assign(message, patch);
  world.publish(`dm:${thread.id}`, { type: 'dm.updated', messageId: message.id, patch });
  return message;
}

export const dmBy = ({ messages }: StoredThread, messageId: string): DmMessage =>
  messages.find(({ id }) => id === messageId) ??
  refuse(404, 'message.not_found', 'This message is no longer there');
