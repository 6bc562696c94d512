import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import type { ShoppingItem } from '@/contract/nichePosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { retryDelay } from '@/core/cache/retry';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { shoppingListQuery } from '@/core/queries/nichePosts';
import { OWN_WORDS, ownWords } from '@/core/session/ownWords';
import { showToast } from '@/kit/dialogs/showToast';

type Tick = Pick<ShoppingItem, 'id' | 'checked'>;

const ignore = () => undefined;

/** Ticks a line of the shopping list, or takes the tick away. */
export function useTick(communityId: string) {
  const client = useQueryClient();
  const { queryKey } = shoppingListQuery(communityId);
  const items = useQuery(shoppingListQuery(communityId)).data;
  const start = `${OWN_WORDS.shoppingTicks}${communityId}.`;
  const forgetAll = async () => Promise.all((await ownWords.keys(start)).map(ownWords.remove));
  const { mutate } = useOptimisticMutation({
    mutationFn: ({ id, checked }: Tick) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/shopping-list/{itemId}', {
          params: { path: { communityId, itemId: id } },
          body: { checked },
        }),
      ),
    // Shops lie in cellars: what is ticked there goes out when the network is back.
    networkMode: 'online',
    // A line that swallows calls looks like a network to the phone.
    retry: (_, error) => isUnclear(error),
    retryDelay,
    // Two quick ticks arrive in the order of the taps, and the list is read again after the last.
    scope: { id: `shopping ${communityId}` },
    mutationKey: queryKey,
    keys: [queryKey],
    apply: (_, { id, checked }) =>
      client.setQueryData(queryKey, (all) =>
        all?.map((item) => (item.id === id ? { ...item, checked } : item)),
      ),
    onError: (error: Error) => showToast(error, { tone: 'failed' }),
    onSettled() {
      if (client.isMutating({ mutationKey: queryKey }) > 1) return;
      void forgetAll().catch(ignore);
      void client.invalidateQueries({ queryKey });
    },
  });
  function tick({ id, checked }: Tick) {
    void ownWords.set(start + id, JSON.stringify(checked)).catch(ignore);
    mutate({ id, checked });
  }
  // The phone may have ended the app before the network was back.
  const goOn = useEffectEvent(async () => {
    if (client.isMutating({ mutationKey: queryKey }) > 0) return;
    for (const name of await ownWords.keys(start)) {
      const kept = await ownWords.get(name);
      const id = name.slice(start.length);
      if (kept && items?.some((item) => item.id === id)) mutate({ id, checked: JSON.parse(kept) as boolean });
    }
  });
  const shown = items && communityId;
  useEffect(() => {
    if (shown) void goOn().catch(ignore);
  }, [shown]);
  return tick;
}
