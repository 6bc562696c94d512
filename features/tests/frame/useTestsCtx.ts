import { useLocalSearchParams } from 'expo-router';

import { mayIn } from '@/core/communities/mayIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** In which community a test page stands, and whether its reader is of the team. */
export function useTestsCtx() {
  const { id = '' } = useLocalSearchParams<{ id?: string }>();
  const { all, query } = useMyCommunities();
  const mine = all.find((community) => community.id === id);
  return {
    communityId: id,
    communityName: mine?.name ?? '',
    creatorName: mine?.creatorName ?? '',
    niche: mine?.niche ?? null,
    staff: mayIn(mine, 'team'),
    ready: Boolean(mine) || !query.isPending,
  };
}
