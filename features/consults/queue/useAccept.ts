import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { ConsultSession } from '@/contract/consults';
import { ApiError } from '@/core/api/ApiError';
import { shouldRetry } from '@/core/cache/retry';
import { useStrings } from '@/core/locale/useStrings';
import { consultKeys } from '@/core/queries/consults';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

import { showSession, takeStep } from '../chat/consultChat';
import { consultHref } from '../consultHrefs';

/** Picks a waiting member up and goes to their chat. */
export function useAccept(communityId: string, isThere = false) {
  const client = useQueryClient();
  const router = useRouter();
  const words = useStrings().convConsult.chat;
  return useMutation({
    mutationFn: (sessionId: string): Promise<ConsultSession> => takeStep(communityId, sessionId, 'accept'),
    // Whoever was picked up waits in their chat, also where the answer was lost. The next try finds it.
    retry: shouldRetry,
    onSuccess(session) {
      void showSession(client, communityId, session);
      if (!isThere) router.push(consultHref(communityId, session.id));
    },
    onError(error: Error) {
      // Taken back, lapsed, picked up by a colleague, or somebody else is still being talked to.
      const { link } = error instanceof ApiError ? error.detail : {};
      const toIt = typeof link === 'string' && { label: words.toChat, run: () => router.push(toHref(link)) };
      showToast(error, { tone: 'failed', ...(toIt && { action: toIt }) });
      return client.invalidateQueries({ queryKey: consultKeys.sessions(communityId) });
    },
  });
}
