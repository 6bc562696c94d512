/*
 * Sends items to a community's shopping list and puts the answered list into the query cache, so
 * that the list can be shown from there.
 */
import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { loadRouteCode } from '@/core/prefetch/routeCode';
import { shoppingListQuery } from '@/core/queries/nichePosts';
import { useMutation } from '@/core/writes/useMutation';
import { success } from '@/kit/feedback';

export function useAddToList(communityId: string | undefined, messageId: string) {
  const client = useQueryClient();
  return useMutation({
    async mutationFn(items: { name: string; qty?: string }[]) {
      // Thrown inside the mutation, so a missing community ends as a failed mutation before a
      // request is made.
      if (!communityId) throw new Error('A shopping list belongs to a community');
      const answer = await answerOf(
        api.POST('/v1/communities/{communityId}/shopping-list', {
          params: { path: { communityId } },
          body: { messageId, items },
        }),
      );
      success();
      // The list is on the phone before they stand in a shop without a network.
      const { queryKey } = shoppingListQuery(communityId);
      // Written before the invalidation: that marks the data as stale and refetches it where it is
      // in use, but the items stay readable meanwhile.
      client.setQueryData(queryKey, answer.items);
      void client.invalidateQueries({ queryKey });
      void loadRouteCode(`/community/${communityId}/shopping-list`);
      return answer;
    },
  });
}
