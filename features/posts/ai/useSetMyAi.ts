/*
 * Saves changed AI preferences and shows them in the cached account entry before the server
 * answers.
 */
import type { AiPrefs } from '@/contract/ai';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { myAiQuery } from '@/core/queries/ai';

/** Changes some of the person's choices; they hold at once. */
export function useSetMyAi() {
  const { queryKey } = myAiQuery();
  return useOptimisticMutation({
    keys: [queryKey],
    mutationFn: (body: AiPrefs) => answerOf(api.PUT('/v1/me/ai/prefs', { body })),
    // With nothing cached there is nothing to patch. Otherwise the changed keys are merged over
    // the old ones.
    apply: (client, changed) =>
      client.setQueryData(queryKey, (ai) => ai && { ...ai, prefs: { ...ai.prefs, ...changed } }),
    // The answer replaces the whole entry, flags included.
    reconcile: (client, answer) => client.setQueryData(queryKey, answer),
  });
}
