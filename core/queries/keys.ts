/** Keys that many areas share. */
export const myCommunitiesKey = ['me', 'communities'] as const;

/** The groups of all my communities, community by community. */
export const myGroupsKey = ['me', 'groups'] as const;

export const communityKey = (communityId: string) => ['communities', communityId] as const;

export const groupsKey = (communityId: string) => ['communities', communityId, 'groups'] as const;

export const feedKey = (groupId: string) => ['groups', groupId, 'messages'] as const;

/** Below the feed's key, so that a change to a post's lists reaches its own page too. */
export const postThreadKey = (groupId: string, messageId: string) =>
  [...feedKey(groupId), 'thread', messageId] as const;

export const commentsKey = (messageId: string) => ['messages', messageId, 'comments'] as const;

export const myDmThreadsKey = ['me', 'dm-threads'] as const;

/** The member's chat with the creator. */
export const dmKey = (communityId: string) => ['communities', communityId, 'dm'] as const;

export const inboxKey = (communityId: string) => ['communities', communityId, 'inbox'] as const;
export const inboxListKey = (communityId: string) => [...inboxKey(communityId), 'list'] as const;
export const inboxThreadKey = (communityId: string, threadId: string) =>
  [...inboxKey(communityId), 'thread', threadId] as const;
export const inboxStorageKey = (communityId: string) => [...inboxKey(communityId), 'storage'] as const;

/** Both begin alike, so that what reads notifications again reads the count again. */
export const notificationsKey = ['me', 'notifications'] as const;
export const unreadKey = [...notificationsKey, 'unread'] as const;

/** Lists and cards of what a community sells. */
export const offerKey = (communityId: string, ...rest: string[]) => ['offers', communityId, ...rest] as const;
