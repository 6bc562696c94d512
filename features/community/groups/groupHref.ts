import { toHref } from '@/shell/toHref';

/** With `buy` the chat opens at its way in for money. */
export const groupHref = (communityId: string, groupId: string, buy = false) =>
  toHref(`/(app)/community/${communityId}/groups/${groupId}${buy ? '?buy=1' : ''}`);

export const groupPageHref = (communityId: string, groupId: string, page: 'join' | 'application') =>
  toHref(`/(app)/community/${communityId}/groups/${groupId}/${page}`);

export const applyHref = (communityId: string, groupId: string) =>
  toHref(`/community/${communityId}/mastermind/apply?groupId=${groupId}`);
