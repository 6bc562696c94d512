export const groupsKey = (communityId: string) => ['communities', communityId, 'groups'] as const;

export const feedKey = (groupId: string) => ['groups', groupId, 'messages'] as const;

/** Below the feed's key, so that a change to a post's lists reaches its own page too. */
export const postThreadKey = (groupId: string, messageId: string) =>
  [...feedKey(groupId), 'thread', messageId] as const;

export const commentsKey = (messageId: string) => ['messages', messageId, 'comments'] as const;
