import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** Verification belongs to a person; its pages borrow the look of the first community that they run. */
export const useCreatorCommunity = () => useMyCommunities().all.find(({ role }) => role === 'creator');
