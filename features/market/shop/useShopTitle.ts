/*
 * Names a shop for its top bar: the niche's own word, or the general title without one. The
 * community's name is empty until the lookup finds it.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useShopWord } from '@/shell/niche/nicheHub';

import { useCommunityLookup } from '../orders/useCommunityLookup';

export function useShopTitle(communityId: string) {
  const { market } = useStrings();
  const community = useCommunityLookup()(communityId);
  const title = useShopWord(communityId) ?? market.shopTitle;
  return { title, communityName: community?.name ?? '' };
}
