import { type QueryClient, queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { groupsKey, myGroupsKey } from './keys';

let newest = 0;

/** The groups of all my communities at once. Each community's list lands under its own key. */
export const myGroupsQuery = (client: QueryClient) =>
  queryOptions({
    queryKey: myGroupsKey,
    staleTime: 30_000,
    queryFn: async () => {
      newest += 1;
      const turn = newest;
      const { communities } = await answerOf(api.GET('/v1/me/groups'));
      // Begun anew since: this answer would put whoever has just joined a group outside again.
      if (turn === newest)
        for (const { communityId, groups } of communities)
          client.setQueryData(groupsKey(communityId), groups);
      return communities.length;
    },
  });
