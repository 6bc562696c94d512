import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { ConsultSession } from '@/contract/consults';
import { ApiError } from '@/core/api/ApiError';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { consultKeys } from '@/core/queries/consults';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { showSession, takeStep } from '../chat/consultChat';
import { consultHref } from '../consultHrefs';
import { firstName } from '../consultWords';

/** The chat that its adviser is still in. */
interface Running {
  communityId: string;
  sessionId: string;
  name: string;
}

/** Picks a waiting member up and goes to their chat. Whoever is in another one is asked to end it first. */
export function useAccept(communityId: string, isThere = false) {
  const client = useQueryClient();
  const router = useRouter();
  const words = useStrings().convConsult.chat;

  async function endFirst({ communityId: otherId, sessionId }: Running, next: string) {
    try {
      void showSession(client, otherId, await takeStep(otherId, sessionId, 'end'));
      accept.mutate(next);
    } catch (error) {
      showToast(error as Error, { tone: 'failed' });
    }
  }
  const accept = useMutation({
    mutationFn: (sessionId: string): Promise<ConsultSession> => takeStep(communityId, sessionId, 'accept'),
    onSuccess(session) {
      void showSession(client, communityId, session);
      if (!isThere) router.push(consultHref(communityId, session.id));
    },
    onError(error, sessionId) {
      if (error instanceof ApiError && error.code === 'consult.in_chat') {
        const running = error.detail as unknown as Running;
        return confirmAction({
          title: words.goesOn(firstName(running.name)),
          message: words.endFirst,
          confirmLabel: words.end,
          cancelLabel: words.stay,
          onConfirm: () => void endFirst(running, sessionId),
        });
      }
      // Taken back, lapsed, or picked up by a colleague.
      showToast(error, { tone: 'failed' });
      return client.invalidateQueries({ queryKey: consultKeys.sessions(communityId) });
    },
  });
  return accept;
}
