import { useMyCommunities } from './useMyCommunities';

/** Whether the platform has paused one of my communities. */
export function useSuspended(communityId: string | null | undefined) {
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  return {
    suspended: mine?.communityStatus === 'suspended',
    isCreator: mine?.role === 'creator',
    name: mine?.name ?? '',
  };
}
