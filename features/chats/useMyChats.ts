import { useGroupsOf } from '@/core/communities/useGroupsOf';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

import { myChats } from './myChats';

/** All my groups. */
export function useMyChats() {
  const { all, query } = useMyCommunities();
  const groups = useGroupsOf(all.map(({ id }) => id));
  const chats = myChats(all, groups.byId);

  const error = all.length ? groups.error : query.error;
  return {
    chats,
    communities: all,
    byId: groups.byId,
    isPending: query.isPending || (groups.loading && !chats.length),
    error: chats.length ? null : error,
    retry: () => void Promise.all([query.refetch(), groups.refetch()]),
  };
}
