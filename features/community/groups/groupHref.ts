import { toHref } from '@/shell/toHref';

/** With `buy` the chat opens at its way in for money. */
export const groupHref = (communityId: string, groupId: string, buy = false) =>
  toHref(`/(app)/community/${communityId}/groups/${groupId}${buy ? '?buy=1' : ''}`);
