import { useQuery, useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { shoppingListQuery } from '@/core/queries/nichePosts';
import { OWN_WORDS } from '@/core/session/ownWords';
import { useLastingTicks } from '@/core/writes/useLastingTicks';
import { showToast } from '@/kit/dialogs/showToast';

/** Ticks a line of the shopping list, or takes the tick away. */
export function useTick(communityId: string) {
  const client = useQueryClient();
  const list = shoppingListQuery(communityId);
  const { queryKey } = list;
  return useLastingTicks({
    start: `${OWN_WORDS.shoppingTicks}${communityId}.`,
    queryKey,
    ids: useQuery(list).data?.map(({ id }) => id),
    send: ({ id, checked }) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/shopping-list/{itemId}', {
          params: { path: { communityId, itemId: id } },
          body: { checked },
        }),
      ),
    show: ({ id, checked }) =>
      client.setQueryData(queryKey, (all) =>
        all?.map((item) => (item.id === id ? { ...item, checked } : item)),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
    readAgain: () => client.invalidateQueries({ queryKey }),
  });
}
