import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { ManagedProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { useManageProducts } from '@/features/market/sellerReads';
import { useHeldProductPrices } from '@/features/selling/useHeldProductPrices';
import { isShareable } from '@/features/share/isShareable';
import { RowShare } from '@/features/share/RowShare';
import { useShareItem } from '@/features/share/useShareItem';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { FirstRows } from '@/kit/list/FirstRows';
import { Stack } from '@/kit/page/Stack';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';

import { manageHref } from './manageHref';
import { productMeta, productTag } from './shopWords';

/** The seller's products, or the bundles among them. */
export function ShopPhone({ communityId, list }: { communityId: string; list: 'products' | 'offers' }) {
  const strings = useStrings();
  const { shop } = strings.manageTab;
  const router = useRouter();
  const share = useShareItem(communityId);
  const query = useManageProducts(communityId);
  const isOffers = list === 'offers';
  const products = query.data?.products.filter(({ bundle }) => Boolean(bundle) === isOffers) ?? [];
  const held = useHeldProductPrices(communityId, products);
  if (products.length === 0) {
    const empty = isOffers ? (
      <EmptyState kitIcon="gift" title={shop.noOffers} body={shop.noOffersBody} />
    ) : (
      <EmptyState kitIcon="bag" title={shop.noProducts} body={shop.noProductsBody} />
    );
    // As long as the window: what comes below would be pushed away by the products.
    return <ListState query={query} skeleton={<SkeletonList count={9} />} empty={empty} />;
  }

  const active = products.filter(({ status }) => status === 'active');
  const open = ({ id }: ManagedProduct) =>
    router.push(manageHref(communityId, `${isOffers ? 'new-bundle' : 'new-product'}?productId=${id}`));
  return (
    <Stack>
      {isOffers ? null : (
        <StatTiles
          stats={[
            { label: shop.statLive, value: active.length },
            { label: shop.statSold, value: products.reduce((sum, { sold30d }) => sum + (sold30d ?? 0), 0) },
            { label: shop.statLow, value: active.filter(({ lowStock }) => lowStock).length },
          ]}
        />
      )}
      <FirstRows rows={products}>
        {(shown) => (
          <Card kind="list">
            {shown.map((product) => {
              const { id, name, status, imageKeys, platformUnlisted } = product;
              const mayShare = isShareable('product', status) && !platformUnlisted;
              return (
                <Row
                  key={id}
                  wrap
                  leading={
                    <View style={styles.picture}>
                      <ProductImage assetId={imageKeys[0]} seed={id} size={44} />
                    </View>
                  }
                  title={name}
                  meta={productMeta(strings, product, held[id])}
                  right={
                    <View style={styles.end}>
                      <GroupTypeLine slot="row" {...productTag(strings, product)} />
                      {share && mayShare ? (
                        <RowShare
                          label={name}
                          onPress={() => void share({ slug: 'product', id, title: name })}
                        />
                      ) : null}
                    </View>
                  }
                  onPress={() => open(product)}
                />
              );
            })}
          </Card>
        )}
      </FirstRows>
    </Stack>
  );
}

const styles = StyleSheet.create({
  picture: { width: 44, height: 44, borderRadius: 12, overflow: 'hidden' },
  end: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
