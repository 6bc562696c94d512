import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** `can` is final once it is `ready`: until then show neither the reviewer's side nor the member's. */
export function useReviewAccess(communityId: string) {
  const can = useMay(communityId)('submissions.review');
  const { query } = useMyCommunities();
  return { can, ready: !query.isPending };
}

export const useCanReview = (communityId: string) => useReviewAccess(communityId).can;
