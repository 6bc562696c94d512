import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { groupsKey } from '@/core/queries/keys';

/** Its key lies under the groups' own, so it is read again whenever they are. */
export const myRequestQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: [...groupsKey(communityId), groupId, 'my-request'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/my-request', {
          params: { path: { communityId, groupId } },
        }),
      ),
  });
