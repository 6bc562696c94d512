import { Redirect } from 'expo-router';

import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

/** Leads the creator to what is asked for, and everybody else to what is made here. */
export function WorkScreen({ communityId }: { communityId: string }) {
  const { query } = useMyCommunities();
  const runsIt = useMay(communityId)('creator');
  if (query.isPending && query.fetchStatus === 'fetching') return <SubPageSkeleton />;
  const page = runsIt ? 'work/inbox' : 'made-to-order';
  return <Redirect href={toHref(`/(app)/community/${communityId}/${page}`)} />;
}
