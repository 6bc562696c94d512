import { Redirect, useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Segmented } from '@/kit/choices/Segmented';
import { Stack } from '@/kit/page/Stack';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useParamState } from '@/shell/communities/useParamState';

import { DiscountsPhone } from './DiscountsPhone';
import { manageHref } from './manageHref';
import { ShopPhone } from './ShopPhone';
import { OrdersEntry, ShopTools } from './ShopTools';

const LISTS = ['products', 'offers', 'discounts'] as const;

const segmentOf = (tab: string | undefined) =>
  tab === 'orders' ? tab : (LISTS.find((key) => key === tab) ?? 'products');

/** The market as the creator and the team see it. */
export function MarketAdmin() {
  const { id: communityId, tab } = useCommunityParams();
  const router = useRouter();
  const { market, manageTab } = useStrings();
  const { shop } = manageTab;
  const [segment, setSegment] = useParamState(tab, segmentOf);
  if (segment === 'orders') return <Redirect href={manageHref(communityId, 'orders')} />;

  const { title, form } = {
    products: { title: market.newProduct, form: 'new-product' },
    offers: { title: shop.newOffer, form: 'new-bundle' },
    discounts: { title: shop.newDiscount, form: 'new-discount' },
  }[segment];
  return (
    <ManagePage
      title={market.title}
      communityId={communityId}
      footer={
        <ActionBar>
          <Button kitIcon="plus" title={title} onPress={() => router.push(manageHref(communityId, form))} />
        </ActionBar>
      }
    >
      <Stack>
        <OrdersEntry communityId={communityId} />
        <Segmented
          label={market.title}
          options={LISTS.map((key) => ({ key, label: shop[key] }))}
          value={segment}
          onChange={setSegment}
        />
        {segment === 'discounts' ? (
          <DiscountsPhone communityId={communityId} />
        ) : (
          <ShopPhone communityId={communityId} list={segment} />
        )}
      </Stack>
      <ShopTools communityId={communityId} />
    </ManagePage>
  );
}
