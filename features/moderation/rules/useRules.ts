import type { ModerationRule, RuleToSave } from '@/contract/moderation';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useOpened } from '@/core/writes/useOpened';
import { showToast } from '@/kit/dialogs/showToast';

import { fetchRules, rulesOnTopOf, ruleSetQuery, withRules } from './ruleSet';

interface RulesEdit {
  shown: ModerationRule[];
  rules: RuleToSave[];
}

/** The community's rules. A save replaces them all, so each begins with reading what colleagues have saved. */
export function useRules(communityId: string) {
  const { queryKey } = ruleSetQuery(communityId);
  const query = useOpened(ruleSetQuery(communityId));
  const save = useOptimisticMutation({
    mutationKey: queryKey,
    scope: { id: `rules ${communityId}` },
    async mutationFn({ shown, rules }: RulesEdit) {
      const now = await fetchRules(communityId);
      return answerOf(
        api.PUT('/v1/communities/{communityId}/moderation/rules', {
          params: { path: { communityId } },
          body: { rules: rulesOnTopOf(now.rules, shown, rules) },
        }),
      );
    },
    keys: [queryKey],
    apply: (client, { rules }) => editAnswer(client, queryKey, (before) => withRules(before, rules)),
    // The last of several saves says how the rules stand, also when one before it was taken back.
    reconcile(client, saved) {
      if (client.isMutating({ mutationKey: queryKey }) > 1) return;
      void client.cancelQueries({ queryKey });
      client.setQueryData(queryKey, saved);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return { query, rules: query.data?.rules, save };
}
