/*
 * Sends the setup of a topic, marks the data that depends on it as stale and then leaves the page.
 * A failure shows a toast and stays, so what was entered isn't lost.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { NicheApply } from '@/contract/administration';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { typedKey } from '@/core/cache/typedKey';
import { communityKey, groupsKey, myCommunitiesKey } from '@/core/queries/keys';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

/** Sets a community up for a topic. The page is left once all that the topic drives has been read again. */
export function useApplyNiche(communityId: string, onApplied: (niche: NicheApply['niche']) => void) {
  const client = useQueryClient();
  const router = useRouterHere();
  const explain = useErrorText();
  return useMutation({
    mutationFn: (body: NicheApply) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/niche/apply', { params: { path: { communityId } }, body }),
      ),
    async onSuccess(_answer, { niche }) {
      // The list of the user's communities is read again even if no screen is using it, by
      // `refetchType`. The other keys follow the default, where only queries in use are fetched at
      // once and the rest wait until they are needed.
      await Promise.all([
        client.invalidateQueries({ queryKey: myCommunitiesKey, refetchType: 'all' }),
        ...[
          communityKey(communityId),
          groupsKey(communityId),
          ['niche-widget', communityId],
          typedKey('communities', communityId, 'paid-pending'),
        ].map((queryKey) => client.invalidateQueries({ queryKey })),
      ]);
      // Must come before going back: the form releases its leave guard in this callback.
      onApplied(niche);
      goBack(router);
    },
    onError: (error) => showToast(explain(error), { tone: 'failed' }),
  });
}
