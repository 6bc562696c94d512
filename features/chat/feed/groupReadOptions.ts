import type { QueryClient } from '@tanstack/react-query';

import type { OptimisticOptions } from '@/core/cache/optimistic';
import { groupsKey, myCommunitiesKey } from '@/core/queries/keys';
import { changeGroupUnread } from '@/core/realtime/changeGroupUnread';

/** Marks a group read: its count is gone at once. */
export const groupReadOptions = <T, V>(
  client: QueryClient,
  communityId: string,
  groupId: string,
  request: (variables: V) => Promise<T>,
): OptimisticOptions<T, V> => ({
  keys: [groupsKey(communityId)],
  apply: () => changeGroupUnread(client, communityId, groupId, 'read'),
  mutationFn: request,
  // The rows are read again after a refusal: so is their sum.
  onError: () => void client.invalidateQueries({ queryKey: myCommunitiesKey }),
});
