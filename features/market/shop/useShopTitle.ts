import { useStrings } from '@/core/locale/useStrings';
import { useNicheHubLabels } from '@/shell/niche/nicheHub';

import { useCommunityLookup } from '../orders/useCommunityLookup';

export function useShopTitle(communityId: string) {
  const { market } = useStrings();
  const community = useCommunityLookup()(communityId);
  const title = useNicheHubLabels(community?.niche)('shop') ?? market.shopTitle;
  return { title, communityName: community?.name ?? '' };
}
