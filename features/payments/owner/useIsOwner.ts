import { useMyCommunities } from '@/core/communities/useMyCommunities';

export const useIsOwner = (communityId: string | null | undefined) =>
  useMyCommunities().all.some(({ id, role }) => id === communityId && role === 'creator');
