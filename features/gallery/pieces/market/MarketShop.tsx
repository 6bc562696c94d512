/*
 * Shows one community's shop under a shared frame, as either its products or its picks. The
 * community and the first choice of tab come from the address; after that the segmented control
 * sets the tab. A product chosen in the list is reported to the caller, who decides where it
 * opens.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { BagTop } from '@/features/market/bag/BagButton';
import { FlowPage } from '@/features/market/kit/FlowPage';
import { PicksSection } from '@/features/market/picks/PicksSection';
import { ShopFrame } from '@/features/market/shop/ShopFrame';
import { ShopList } from '@/features/market/shop/ShopList';
import { useShopTitle } from '@/features/market/shop/useShopTitle';
import { Segmented } from '@/kit/choices/Segmented';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useParamState } from '@/shell/communities/useParamState';
import { usePaneBack } from '@/shell/usePaneBack';

export const MARKET_MASTER_WIDTH = 480;

interface MarketShopProps {
  /** It stands in a pane, which has no way back of its own. */
  embedded?: boolean;
  onOpenProduct: (productId: string) => void;
}

/**
 * Anything but "picks" falls back to products, so a missing or misspelt tab in the address still
 * gives a valid page.
 */
const tabOf = (param: string | undefined): 'picks' | 'products' => (param === 'picks' ? 'picks' : 'products');

/** The shop of the address's community, as the list beside an order or a gift. */
export function MarketShop({ embedded = false, onOpenProduct }: MarketShopProps) {
  const { id: communityId, tab: asked } = useCommunityParams();
  const texts = useStrings().modMarket.shop;
  // Read even when embedded, since a hook can't be called conditionally; the choice to drop it is
  // made further down.
  const back = usePaneBack();
  const { title, communityName } = useShopTitle(communityId);
  const [tab, setTab] = useParamState(asked, tabOf);
  // Built once for both bodies: the picks place it in their own padded box, while the product list
  // takes it as its head.
  const tabs = (
    <Segmented
      kind="value"
      options={[
        { key: 'products', label: texts.products },
        { key: 'picks', label: texts.picks },
      ]}
      value={tab}
      onChange={setTab}
    />
  );
  return (
    <ShopFrame
      title={title}
      subtitle={communityName}
      onBack={embedded ? undefined : back}
      right={<BagTop communityId={communityId} />}
    >
      {tab === 'picks' ? (
        <FlowPage bar={null}>
          <View style={{ paddingTop: 12 }}>{tabs}</View>
          <PicksSection communityId={communityId} />
        </FlowPage>
      ) : (
        <ShopList communityId={communityId} wide onOpenProduct={onOpenProduct} head={tabs} endRoom={16} />
      )}
    </ShopFrame>
  );
}
