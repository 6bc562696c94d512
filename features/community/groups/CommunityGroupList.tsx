/*
 * Feeds a community's groups to ChatsTab from a query that is also refetched at the interval
 * useFallbackPoll gives. The same data goes to useGroupListLive together with the viewer's
 * standing. ReadFailed takes the list's place only when a read failed and no earlier data is held.
 */
import { useQuery } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { mayIn } from '@/core/communities/mayIn';
import { useFallbackPoll } from '@/core/realtime/polling';
import { useGroupListLive } from '@/features/chat/groups/useGroupListLive';
import { ReadFailed } from '@/kit/states/ReadFailed';

import { usePageCommunity } from '../usePageCommunity';
import { ChatsTab } from './ChatsTab';
import { recentGroupsQuery } from './recentGroups';

interface CommunityGroupListProps {
  communityId: string;
  flat?: boolean;
  selectedId?: string | null;
  onShow: (group: Group, buy: boolean) => void;
}

/** Reads a community's groups for its list. A failed refresh leaves them standing. */
export function CommunityGroupList(props: CommunityGroupListProps) {
  const { community, mine, roleKnown } = usePageCommunity(props.communityId);
  const groups = useQuery({ ...recentGroupsQuery(props.communityId), refetchInterval: useFallbackPoll() });
  const staff = mayIn(mine, 'team');
  // Stands above the early return, since hooks must run in the same order on each render. On the
  // first load groups.data is still undefined here.
  useGroupListLive(props.communityId, groups.data, { isStaff: staff, membershipId: mine?.membershipId });
  // An empty list would say that there are none.
  if (groups.error && !groups.data)
    return <ReadFailed error={groups.error} onRetry={() => void groups.refetch()} />;
  return (
    <ChatsTab
      {...props}
      groups={groups.data}
      loading={groups.isPending}
      staff={staff}
      membershipKnown={roleKnown}
      niche={community?.niche ?? null}
    />
  );
}
