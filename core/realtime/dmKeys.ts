export const myDmThreadsKey = ['me', 'dm-threads'] as const;

/** The member's chat with the creator. */
export const dmKey = (communityId: string) => ['communities', communityId, 'dm'] as const;

export const inboxKey = (communityId: string) => ['communities', communityId, 'inbox'] as const;
export const inboxListKey = (communityId: string) => [...inboxKey(communityId), 'list'] as const;
export const inboxThreadKey = (communityId: string, threadId: string) =>
  [...inboxKey(communityId), 'thread', threadId] as const;
export const inboxStorageKey = (communityId: string) => [...inboxKey(communityId), 'storage'] as const;
