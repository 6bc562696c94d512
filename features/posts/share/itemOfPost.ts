import type { GroupMessage } from '@/contract/groupMessage';

export interface PostItem {
  kind: string;
  id: string;
}

/** What a post is about, when that has a page of its own. */
export function itemOfPost({ payload }: Pick<GroupMessage, 'payload'>): PostItem | null {
  const idOf = (field: string) => {
    const id = payload?.[field];
    return typeof id === 'string' && id ? id : null;
  };
  const challenge = idOf('challengeId');
  if (challenge) return { kind: 'challenge', id: challenge };
  const giveaway = idOf('giveawayId');
  return giveaway ? { kind: 'giveaway', id: giveaway } : null;
}
