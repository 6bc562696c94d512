/*
 * Builds the address of a look's post in its group.
 */
import { toHref } from '@/shell/toHref';

export const lookHref = (communityId: string, { id, groupId }: { id: string; groupId: string }) =>
  toHref(`/community/${communityId}/groups/${groupId}/post/${id}`);
