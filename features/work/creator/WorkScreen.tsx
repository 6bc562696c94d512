import { Redirect } from 'expo-router';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

/** Leads a creator to what they are asked to make, and everybody else to what is made here. */
export function WorkScreen({ communityId }: { communityId: string }) {
  const { all, query } = useMyCommunities();
  const role = all.find(({ id }) => id === communityId)?.role;
  if (query.isPending && query.fetchStatus === 'fetching') return <SubPageSkeleton />;
  const page = role === 'creator' ? 'work/inbox' : 'made-to-order';
  return <Redirect href={toHref(`/(app)/community/${communityId}/${page}`)} />;
}
