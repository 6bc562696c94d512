import type { QueryClient } from '@tanstack/react-query';

import type { SocialQueueItem, SocialQueueList, SocialRuleInfo } from '@/contract/social';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { socialQueueKey, socialQueuesKey, socialRulesKey } from '@/core/queries/social';
import { showToast } from '@/kit/dialogs/showToast';

const ITEM = '/v1/communities/{communityId}/social/queue/{itemId}';

interface Decision {
  itemId: string;
  status: 'posted' | 'skipped';
}

const recount = (counts: SocialQueueList['counts'], status: Decision['status']) => ({
  ...counts,
  waiting: Math.max(0, counts.waiting - 1),
  [status]: counts[status] + 1,
});

/** Moves a waiting post to where it was decided to go. */
export function applyDecision(client: QueryClient, communityId: string, { itemId, status }: Decision) {
  const waiting = socialQueueKey(communityId, 'waiting');
  const item = client.getQueryData(waiting)?.items.find(({ id }) => id === itemId);
  editAnswer(client, waiting, ({ items, counts }) => ({
    items: items.filter(({ id }) => id !== itemId),
    counts: recount(counts, status),
  }));
  if (!item) return;
  const decided: SocialQueueItem = {
    ...item,
    status,
    decidedAt: momentNow(),
    goesOutAt: null,
  };
  editAnswer(client, socialQueueKey(communityId, status), ({ items, counts }) => ({
    items: [decided, ...items],
    counts: recount(counts, status),
  }));
  patchItem<SocialRuleInfo>(client, socialRulesKey(communityId), item.ruleId, (rule) => ({
    ...rule,
    waiting: Math.max(0, rule.waiting - 1),
  }));
}

/** Posts or skips what waits in the queue. */
export function useDecide(communityId: string) {
  const keys = [socialQueuesKey(communityId), socialRulesKey(communityId)];
  return useOptimisticMutation<SocialQueueItem, Decision>({
    keys,
    apply: (client, decision) => applyDecision(client, communityId, decision),
    mutationFn: ({ itemId, status }) =>
      answerOf(
        api.POST(status === 'posted' ? `${ITEM}/post` : `${ITEM}/skip`, {
          params: { path: { communityId, itemId } },
        }),
      ),
    // What was to go out by itself stood in the calendar.
    invalidate: [...keys, typedKey('me', 'calendar')],
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
