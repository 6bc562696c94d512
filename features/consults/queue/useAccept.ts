import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { consultKeys } from '@/core/queries/consults';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { showSession, takeStep } from '../chat/consultChat';
import { consultHref } from '../consultHrefs';

/** Picks a waiting member up and goes to their chat. */
export function useAccept(communityId: string) {
  const client = useQueryClient();
  const router = useRouter();
  return useMutation({
    mutationFn: (sessionId: string) => takeStep(communityId, sessionId, 'accept'),
    onSuccess(session) {
      void showSession(client, communityId, session);
      router.push(consultHref(communityId, session.id));
    },
    onError(error) {
      // Taken back, lapsed, or picked up by a colleague.
      showToast(error, { tone: 'failed' });
      void client.invalidateQueries({ queryKey: consultKeys.sessions(communityId) });
    },
  });
}
