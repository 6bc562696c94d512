/*
 * Provides the mutation that upholds or reverses an appeal. It removes the appeal from the cached
 * open list, sends the decision through `decideOnce`, and then refreshes the lists that the
 * decision may have changed. Before a reversal it reads the appeal again and stops if the post's
 * text has changed.
 */
import type { ModerationAppeal } from '@/contract/moderation';
import { SaidError } from '@/core/api/SaidError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { feedKey } from '@/core/queries/keys';
import { membersKey } from '@/core/queries/members';
import { moderationAppealsQuery, moderationQueueQuery, todayInsightsQuery } from '@/core/queries/studio';
import { showToast } from '@/kit/dialogs/showToast';

import { decideOnce } from '../decideOnce';
import { fetchAppeals } from '../reads';

export type AppealOutcome = 'uphold' | 'reverse';

/** Answers an appeal, which leaves the lane at once. */
export function useDecideAppeal(communityId: string) {
  const {
    manageTab: { held },
    modq,
  } = useStrings();
  const { queryKey } = moderationAppealsQuery(communityId);
  return useOptimisticMutation({
    async mutationFn({ appeal, outcome }: { appeal: ModerationAppeal; outcome: AppealOutcome }) {
      // Gives undefined once the appeal is no longer among the open ones.
      const readNow = async () =>
        (await fetchAppeals(communityId, 'open')).find(({ id }) => id === appeal.id);
      // Its writer may have edited a post that waits: nothing goes up that nobody has read.
      const now = outcome === 'reverse' && (await readNow());
      // `now` is false when upholding and undefined when the appeal is gone. Both skip this check
      // and go on to the request, where `decideOnce` deals with an appeal that was already
      // decided.
      if (now && now.post?.body !== appeal.post?.body) throw new SaidError(modq.changedMeanwhile);
      return decideOnce({
        send: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/moderation/appeals/{appealId}/decide', {
              params: { path: { communityId, appealId: appeal.id } },
              body: { outcome },
            }),
          ),
        decidedCode: 'appeal.decided',
        isWaiting: async () => (await readNow()) !== undefined,
      });
    },
    keys: [queryKey],
    apply: (client, { appeal }) =>
      editAnswer(client, queryKey, (all) => all.filter(({ id }) => id !== appeal.id)),
    invalidate: ({ appeal: { post } }) => [
      queryKey,
      moderationQueueQuery(communityId).queryKey,
      membersKey(communityId),
      // A held post may be up now.
      todayInsightsQuery(communityId).queryKey,
      ...(post ? [feedKey(post.groupId)] : []),
    ],
    // `before` is the refusal that `decideOnce` returns when a colleague was faster. That case
    // counts as success, so the appeal stays removed and only the toast differs; null means this
    // decision went through.
    onSuccess: (before, { outcome }) =>
      showToast(before ? modq.decidedBefore : outcome === 'reverse' ? held.reversed : held.upheld),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
