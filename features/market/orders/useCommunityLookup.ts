import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** Finds one of my communities by its id; null for one that I have left. */
export function useCommunityLookup() {
  const { all } = useMyCommunities();
  return (communityId: string | null | undefined) => all.find(({ id }) => id === communityId) ?? null;
}
