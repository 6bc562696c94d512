/*
 * Changes the cached answer as soon as the switch is pressed, sends the PATCH, and then puts the
 * server's answer in place of the guess.
 */
import type { WhatsOnVisibility } from '@/contract/whatsOn';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { visibilityQuery } from '@/core/queries/whatsOn';

/** The creator's switch that shows one of their items in what's on. */
export function useSetVisibility(kind: string, id: string) {
  const { queryKey } = visibilityQuery(kind, id);
  return useOptimisticMutation({
    mutationFn: (shown: boolean) =>
      answerOf(
        api.PATCH('/v1/whats-on/items/{kind}/{id}/visibility', {
          params: { path: { kind, id } },
          body: { shown },
        }),
      ),
    // Quick presses arrive in their order.
    scope: { id: `visibility ${kind} ${id}` },
    keys: [queryKey],
    // The guess needs both flags: with shown true and listed false, visible stays false, so an
    // unlisted item does not look published while the request runs.
    apply: (client, shown) =>
      editAnswer(client, queryKey, (before: WhatsOnVisibility) => ({
        ...before,
        shown,
        visible: shown && before.listed,
      })),
    // The saved answer replaces the whole entry, including the guessed visible.
    reconcile: (client, saved) => client.setQueryData(queryKey, saved),
  });
}
