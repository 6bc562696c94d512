/*
 * Lists the products of a community's shop that belong in its second place, and lets a member put
 * simple ones straight into the bag. The niche of the community decides the split, and the market
 * read supplies the products, so the list needs both reads. Someone with the creator right is sent
 * to the whole shop, and the member gate may replace the list with a notice. Rows come from
 * PlaceRow, which calls back here to open a product or to add it.
 */
import { Redirect, useRouter } from 'expo-router';

import type { MarketProduct } from '@/contract/market';
import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { MembersOnly } from '@/kit/states/MembersOnly';
import { memberGate } from '@/kit/states/pageGate';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { BagTop } from '../bag/BagButton';
import { bagCount } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import { useNewBag } from '../bag/useNewBag';
import { productHref, shopHref } from '../marketHrefs';
import { useMarket } from '../marketReads';
import { inSecondPlace, shopSplitWords } from '../nicheShop';
import { useShopTitle } from '../shop/useShopTitle';
import { PlaceRow } from './PlaceRow';

/** The second place of a shop that its niche splits in two. Where there is none, it lists the whole shop. */
export function ShopPlace({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const router = useRouter();
  const community = useCommunity(communityId);
  const market = useMarket(communityId);
  const lines = useBag((bag) => bag.lines);
  const addLine = useBag((bag) => bag.add);
  const askForNewBag = useNewBag(communityId);
  const shopTitle = useShopTitle(communityId);
  const { all, query } = useMyCommunities();

  const niche = community.data?.niche;
  const split = shopSplitWords(strings, niche);
  // Stays undefined until both the community and the market have data. Without split words the
  // filter lets each product through; with them inSecondPlace decides.
  const products =
    community.data && market.data?.products.filter((product) => !split || inSecondPlace(niche, product));

  // Whoever runs the shop has one place for all of it.
  const mine = all.find(({ id }) => id === communityId);
  // This return stands below all the hooks. Moved above one of them, it would change the number of
  // hooks between renders, which React does not allow.
  if (mayIn(mine, 'creator')) return <Redirect href={shopHref(communityId)} />;
  // Membership is read from the list of my communities, so that query, not the market's, is what a
  // retry on the gate fetches again.
  const gate = memberGate(query, mine !== undefined);

  // The fixed values hold because PlaceRow calls onAdd only when placeRowOf says the product is
  // physical and has no variants. If that rule is loosened there, variantId and physical must come
  // from the product here.
  const add = ({ id, name, pricePaise, mrpPaise }: MarketProduct) =>
    addLine({
      communityId,
      productId: id,
      variantId: null,
      variantLabel: null,
      name,
      unitPricePaise: pricePaise,
      mrpPaise,
      quantity: 1,
      physical: true,
      photo: null,
    });

  // When there are no rows, ListState follows the community read until it has data and the market
  // read after that, so a failure of either can be told. The bag lines are matched by product id
  // alone, whatever their variant.
  return (
    <Screen
      style={{ paddingTop: 14 }}
      bar={
        <SubTop
          title={split?.second ?? shopTitle.title}
          subtitle={community.data && strings.commerce.hubCrumb(community.data.name)}
          maxWidth={ONE_COLUMN_MAX}
          onBack={() => goBack(router)}
          right={<BagTop communityId={communityId} />}
        />
      }
    >
      {split ? <PurposeLine text={split.secondLine} /> : null}
      {gate === 'members-only' || gate === 'failed' ? (
        <MembersOnly
          state={gate}
          communityId={communityId}
          communityName={community.data?.name}
          onRetry={() => void query.refetch()}
        />
      ) : products?.length ? (
        <Card kind="list">
          {products.map((product, at) => (
            <PlaceRow
              key={product.id}
              product={product}
              position={at}
              arts={niche === 'arts_crafts' || niche === 'parenting_kids'}
              inBag={bagCount(lines.filter(({ productId }) => productId === product.id)) > 0}
              onOpen={() => router.push(productHref(communityId, product.id))}
              onAdd={() => askForNewBag(() => add(product))}
            />
          ))}
        </Card>
      ) : (
        <ListState
          query={community.data ? market : community}
          empty={
            <EmptyState kitIcon="bag" title={strings.shopPlace.none} body={strings.shopPlace.noneBody} />
          }
        />
      )}
    </Screen>
  );
}
