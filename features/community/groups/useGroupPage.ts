/*
 * Gathers the community, the reader's standing in it and its list of groups, and picks the one
 * group out of that list.
 */
import { useQuery } from '@tanstack/react-query';

import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { useFallbackPoll } from '@/core/realtime/polling';

/** What every page about one group stands on. The page takes the group's colours. */
export function useGroupPage(communityId: string, groupId: string | undefined) {
  const { tabs } = useStrings();
  const community = useCommunity(communityId).data;
  const mine = useMine(communityId);
  const groups = useQuery({ ...groupsQuery(communityId), refetchInterval: useFallbackPoll() });
  // Undefined while the list loads as well as when no id matches, so callers need `groups` to tell
  // the two apart.
  const group = groups.data?.find(({ id }) => id === groupId);
  // An empty name also falls back to the tab's word, and creatorFirst falls back to the whole name
  // if no first name comes out.
  const creatorName = mine?.creatorName || tabs.profile;
  return {
    communityId,
    groups,
    group,
    community,
    communityName: community?.name ?? '',
    creatorName,
    creatorFirst: firstName(creatorName) || creatorName,
    staff: mayIn(mine, 'team'),
  };
}

export type GroupPage = ReturnType<typeof useGroupPage>;
