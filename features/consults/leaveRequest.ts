import type { useRouter } from 'expo-router';

import { api } from '@/core/api/api';
import { toHref } from '@/shell/toHref';

/** Tells the team that somebody would like to hear from them. The chat that follows says the rest, so nobody waits. */
export const noteLeftRequest = (communityId: string) =>
  void api
    .POST('/v1/communities/{communityId}/consult/requests', { params: { path: { communityId } } })
    .catch(() => undefined);

/** The way on where no chat can start: a word to the team, and the member's own chat with the creator. */
export function leaveRequest(communityId: string, router: Pick<ReturnType<typeof useRouter>, 'push'>) {
  noteLeftRequest(communityId);
  router.push(toHref(`/community/${communityId}/dm`));
}
