import { Redirect, useRouter } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { useStrings } from '@/core/locale/useStrings';
import { usePublishWaiting } from '@/features/selling/usePublishWaiting';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Segmented } from '@/kit/choices/Segmented';
import { Stack } from '@/kit/page/Stack';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useParamState } from '@/shell/communities/useParamState';

import { DiscountsPhone } from './DiscountsPhone';
import { manageHref } from './manageHref';
import { NoShopRight } from './NoShopRight';
import { LISTS, newEntry, segmentOf } from './segments';
import { ShopPhone } from './ShopPhone';
import { OrdersEntry, ShopTools } from './ShopTools';
import { useShopRights } from './useShopRights';

const MarketPane = lazyPart(async () => (await import('./MarketPane')).MarketPane);

/** The market as the creator and the team see it. */
export function MarketAdmin({ embedded = false }: { embedded?: boolean }) {
  const { id: communityId, tab } = useCommunityParams();
  const router = useRouter();
  const strings = useStrings();
  const { market, manageTab } = strings;
  const { shop } = manageTab;
  const [segment, setSegment] = useParamState(tab, segmentOf);
  const may = useShopRights(communityId);
  usePublishWaiting();
  if (embedded)
    return <MarketPane embedded communityId={communityId} segment={segment} onSegment={setSegment} />;
  // Who only looks after orders has nothing to do in the list of products.
  if (segment === 'orders' || (may.orders && !may.products))
    return <Redirect href={manageHref(communityId, 'orders')} />;

  if (!may.products)
    return (
      <ManagePage title={market.title} communityId={communityId}>
        <NoShopRight communityId={communityId} />
      </ManagePage>
    );
  const { title, form } = newEntry(strings, segment);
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
        {may.orders ? <OrdersEntry communityId={communityId} /> : null}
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
