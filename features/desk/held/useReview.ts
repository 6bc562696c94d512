/*
 * Sends the team's decisions on held posts and keeps the cached lists in step. The posts leave the
 * cached queue first; then the queue is read afresh, the words are compared with those on screen,
 * and the decisions go out one by one. A refusal by the server is not thrown but returned as the
 * result, so the success handler tells apart "done" and "decided before". Changed words are thrown
 * and end in the error handler.
 */
import type { HeldItem, Review } from '@/contract/moderation';
import type { ApiError } from '@/core/api/ApiError';
import { SaidError } from '@/core/api/SaidError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { reasonOf } from '@/core/api/errorText';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { feedKey, groupsKey } from '@/core/queries/keys';
import { moderationAppealsQuery, moderationQueueQuery, todayInsightsQuery } from '@/core/queries/studio';
import { showToast } from '@/kit/dialogs/showToast';

import { decideOnce } from '../decideOnce';
import { checkSummaryQuery } from '../reads';

/**
 * The items stay on the device: what remains of the object after taking them out is the body of
 * each request.
 */
interface Reviewed extends Review {
  items: readonly HeldItem[];
}

/** Decides about held posts, one after the other. They leave the lane at once. */
export function useReview(communityId: string) {
  const words = useStrings().modq;
  const { queryKey } = moderationQueueQuery(communityId);
  const params = { path: { communityId } };
  const readNow = () => answerOf(api.GET('/v1/communities/{communityId}/moderation/queue', { params }));
  // Asks the server rather than the cache, from which the post has already been taken.
  const isWaiting = async (decisionId: string) =>
    (await readNow()).some(({ decision }) => decision.id === decisionId);
  const review = useOptimisticMutation({
    async mutationFn({ items, ...decided }: Reviewed) {
      // Writers may edit what waits: nothing is decided about words that nobody has read.
      const now = new Map((await readNow()).map(({ decision, message }) => [decision.id, message]));
      // One changed post stops the whole batch before the first request. A post that is no longer
      // in the queue does not count as changed, which also lets a removed post be approved
      // afterwards.
      const isChanged = items.some(({ decision, message: seen }) => {
        const post = now.get(decision.id);
        return post && seen && (post.body !== seen.body || post.title !== seen.title);
      });
      if (isChanged) throw new SaidError(words.changedMeanwhile);
      // Holds the first refusal. Later posts are still sent after one, but an error thrown on the
      // way ends the loop, and decisions already sent stand.
      let before: ApiError | null = null;
      for (const { decision } of items) {
        const refusal = await decideOnce({
          send: () =>
            answerOf(
              api.POST('/v1/communities/{communityId}/moderation/decisions/{decisionId}/review', {
                params: { path: { communityId, decisionId: decision.id } },
                body: decided,
              }),
            ),
          decidedCode: 'decision.reviewed',
          // What is put right waits no more, whether its answer was lost on the way there or back.
          isWaiting: () => (decided.instead ? Promise.resolve(true) : isWaiting(decision.id)),
        });
        before = before ?? refusal;
      }
      return before;
    },
    keys: [queryKey],
    apply(client, { items }) {
      // Matched by the id of the decision, as a post may have no message.
      const gone = new Set(items.map(({ decision }) => decision.id));
      editAnswer(client, queryKey, (queue) => queue.filter(({ decision }) => !gone.has(decision.id)));
    },
    invalidate: ({ items }) => [
      queryKey,
      // Approving a post settles what its writer asked.
      moderationAppealsQuery(communityId).queryKey,
      groupsKey(communityId),
      todayInsightsQuery(communityId).queryKey,
      checkSummaryQuery(communityId).queryKey,
      ...new Set(items.flatMap(({ message }) => (message ? [feedKey(message.groupId)] : []))),
    ],
    onSuccess(before, { items, outcome, then }) {
      // A refusal means that the decision was already made, so its reason is shown and no way back
      // is offered.
      if (before) return showToast(reasonOf(before) ?? words.decidedBefore);
      // "Remove" stands beside "Approve", and its writer would have to ask for another look.
      const approve = () => review.mutate({ items, outcome: 'approve', instead: 'remove' });
      // The toast offers an approval only after a plain removal. That approval names the removal
      // it replaces, and offers no further action itself.
      const action = outcome === 'remove' && !then ? { label: words.approve, run: approve } : undefined;
      showToast(words.reviewed[outcome], { action });
    },
    // Changed words arrive here too, with the sentence they were thrown with.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return review;
}
