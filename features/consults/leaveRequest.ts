import type { useRouter } from 'expo-router';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { queryClient } from '@/core/cache/queryClient';
import { dmKey } from '@/core/queries/keys';
import { dmDraftKey } from '@/features/posts/writing/textDrafts';
import { addToField } from '@/features/posts/writing/useTypedText';
import { showToast } from '@/kit/dialogs/showToast';
import { toHref } from '@/shell/toHref';

/**
 * The way on where no chat can start: a word to the team, and the member's own chat with the creator, which says the
 * rest. Nobody waits for the word; `told` says that it has arrived. `words` stand in the chat's field then, to be sent.
 */
export async function leaveRequest(
  communityId: string,
  router: Pick<ReturnType<typeof useRouter>, 'push'>,
  told: string,
  words?: string,
) {
  if (words) await addToField(dmDraftKey(communityId), words);
  router.push(toHref(`/community/${communityId}/dm`));
  const path = '/v1/communities/{communityId}/consult/requests';
  void answerOf(api.POST(path, { params: { path: { communityId } } }))
    .then(() => {
      showToast(told, { icon: 'check' });
      // The chat may have opened before: whoever waits for an answer can write there.
      return queryClient.invalidateQueries({ queryKey: dmKey(communityId) });
    })
    .catch(() => undefined);
}
