import { usePinnedCommunity } from '../../../communities/CommunityIdProvider';

/** True for a community's screen that stands in another one. */
export const useEmbeddedInSplit = () => usePinnedCommunity() !== null;
