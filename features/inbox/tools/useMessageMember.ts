import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useMutation } from '@/core/writes/useMutation';
import { useIfHere } from '@/shell/useRouterHere';

import { threadHref } from '../inboxHrefs';

/** The member's thread in the inbox; the platform makes it when there is none. */
export const openThreadWith = (communityId: string, membershipId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/inbox/threads', {
      params: { path: { communityId } },
      body: { membershipId },
    }),
  );

/** Goes to the chat with a member. It is for the caller to say that this failed. */
export function useMessageMember(communityId: string) {
  const router = useWarmRouter();
  const ifHere = useIfHere();
  return useMutation({
    mutationFn: async (membershipId: string) => (await openThreadWith(communityId, membershipId)).threadId,
    onSuccess: ifHere((threadId: string) => router.push(threadHref(communityId, threadId))),
  });
}
