import type { InfiniteData } from '@tanstack/react-query';

import type { Community, MyCommunitiesPayload } from '@/contract/community';
import type { TodayInsights } from '@/contract/creator';
import type {
  DmConversation,
  DmThread,
  InboxPriorityTotals,
  InboxThreadDetail,
} from '@/contract/directMessage';
import type { EventTicket, Pass } from '@/contract/event';
import type { Group } from '@/contract/group';
import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';
import type { NotificationList } from '@/contract/notification';

import { typedKey } from '../cache/typedKey';

// Keys that many areas share.

export const myCommunitiesKey = typedKey<MyCommunitiesPayload>('me', 'communities');

/** The groups of all my communities, community by community. */
export const myGroupsKey = typedKey('me', 'groups');

export const communityKey = (communityId: string) => typedKey<Community>('communities', communityId);

export const topicCountsKey = (groupId: string) =>
  typedKey<{ topicId: string }[]>('groups', groupId, 'topic-counts');
export const groupsKey = (communityId: string) => typedKey<Group[]>('communities', communityId, 'groups');

export const feedKey = (groupId: string) =>
  typedKey<InfiniteData<GroupFeedPage, string | undefined>>('groups', groupId, 'messages');

/** Below the feed's key, so that a change to a post's lists reaches its own page too. */
export const postThreadKey = (groupId: string, messageId: string) =>
  typedKey<GroupMessage>(feedKey(groupId), 'thread', messageId);

export const commentsKey = (messageId: string) => typedKey<GroupMessage[]>('messages', messageId, 'comments');

export const myDmThreadsKey = typedKey<DmThread[]>('me', 'dm-threads');

/** The member's chat with the creator. */
export const dmKey = (communityId: string) => typedKey<DmConversation>('communities', communityId, 'dm');

export const inboxKey = (communityId: string) => typedKey('communities', communityId, 'inbox');
export const inboxListKey = (communityId: string) => [...inboxKey(communityId), 'list'] as const;
export const inboxThreadKey = (communityId: string, threadId: string) =>
  typedKey<InboxThreadDetail>(inboxKey(communityId), 'thread', threadId);
export const inboxTotalsKey = (communityId: string) =>
  typedKey<InboxPriorityTotals>(inboxKey(communityId), 'totals');
export const paidWaitingKey = (communityId: string) => [...inboxKey(communityId), 'your-day'] as const;
export const repliesWaitingKey = (communityId: string) => [...inboxKey(communityId), 'waiting'] as const;
export const todayInsightsKey = (communityId: string) =>
  typedKey<TodayInsights>('communities', communityId, 'insights', 'today');
export const chatStorageKey = (communityId: string) => [...inboxKey(communityId), 'storage'] as const;

/** Both begin alike, so that what reads notifications again reads the count again. */
export const notificationsKey = typedKey<NotificationList>('me', 'notifications');
export const unreadKey = typedKey<number>(notificationsKey, 'unread');

export const eventTicketsKey = typedKey<{ tickets: EventTicket[] }>('me', 'event-tickets');
export const passesKey = typedKey<{ passes: Pass[]; googleWallet?: boolean }>('me', 'passes');

/** What moderation decided about me. */
export const myRecordKey = (communityId: string) => typedKey('communities', communityId, 'moderation', 'me');

/** Lists and cards of what a community sells. */
export const offerKey = (communityId: string, ...rest: string[]) => ['offers', communityId, ...rest] as const;
