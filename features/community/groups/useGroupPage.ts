import { useQuery } from '@tanstack/react-query';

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
  const group = groups.data?.find(({ id }) => id === groupId);
  const creatorName = mine?.creatorName || tabs.profile;
  return {
    communityId,
    groups,
    group,
    community,
    communityName: community?.name ?? '',
    creatorName,
    creatorFirst: firstName(creatorName) || creatorName,
    staff: mine?.role === 'creator' || mine?.role === 'moderator',
  };
}

export type GroupPage = ReturnType<typeof useGroupPage>;
