/*
 * Shows bundles as wide cards first and single products below them in a grid. Shop measures its
 * own width through onLayout and derives the columns and the tile width from it. A price comes
 * from the product itself, or from useHeldProductPrices where the product says that its price
 * waits. A link to the shop's page follows when there are more singles than the grid takes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { ProductTile } from '@/features/market/kit/ProductTile';
import { shopHref } from '@/features/market/marketHrefs';
import { useHeldProductPrices } from '@/features/selling/useHeldProductPrices';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';

import { GradientCard } from '../../cards/GradientCard';
import { LinkCard } from '../../cards/LinkCard';
import type { HubData } from '../../HubData';
import type { HubNav } from '../../HubNav';

/** More stand on the shop's own page. */
const MOST_TILES = 12;

interface BundleCardProps {
  product: HubData['products'][number];
  price?: string;
  onPress: () => void;
}

function BundleCard({ product, price, onPress }: BundleCardProps) {
  const { hubUi, market } = useStrings();
  const { name, pricePaise } = product;
  const mrpPaise = product.mrpPaise ?? 0;
  // Only a list price above the selling price counts as a saving; a missing one is taken as 0 and
  // so never does.
  const saves = mrpPaise > pricePaise;
  // Draft outranks the saving. With a list price of 99900 paise and a price of 79900, the tag
  // names a saving of 20000 paise, which is 200 rupees.
  const more = product.status === 'draft' ? market.draft : saves && hubUi.save(rupees(mrpPaise - pricePaise));
  const tag = dotted(hubUi.bundle, more);
  return (
    <GradientCard tag={tag} name={name} icon="shopping-bag" onPress={onPress}>
      {price ?? rupees(pricePaise)} {saves ? <Text style={styles.was}>{rupees(mrpPaise)}</Text> : null}
    </GradientCard>
  );
}

export function Shop({
  data: { products },
  nav,
  communityId,
}: {
  data: HubData;
  nav: HubNav;
  communityId: string;
}) {
  const router = useWarmRouter();
  const { hub } = useStrings();
  const [width, setWidth] = useState(0);
  const held = useHeldProductPrices(communityId, products);
  // Three outcomes: undefined lets the card fall back on the product's own price, a text is the
  // held price, and an empty text means that the price is still awaited. BundleCard falls back
  // with ?? and not ||, so the empty text stays blank and does not bring out the product's own
  // price.
  const waitingPrice = ({ id, priceWaits }: HubData['products'][number]) => {
    const paise = held[id];
    return priceWaits ? (paise ? rupees(paise) : '') : undefined;
  };
  const singles = products.filter(({ bundle }) => !bundle);
  const columns = width > 520 ? 3 : 2;
  // Takes off one gap fewer than there are columns. Rounding down keeps a row from growing wider
  // than the page, which would wrap its last tile: at a width of 361 and a gap of, say, 12, two
  // tiles of 174 and the gap make 360. Before the first layout the width is 0 and this value is no
  // use, so the grid draws no tiles until then.
  const tileWidth = Math.floor((width - gap.block * (columns - 1)) / columns);
  // The link depends on the singles alone, but its title counts bundles too: 13 singles and 2
  // bundles give 15.
  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {products
        .filter(({ bundle }) => bundle)
        .map((product) => (
          <BundleCard
            key={product.id}
            product={product}
            price={waitingPrice(product)}
            onPress={() => nav.product(product.id)}
          />
        ))}
      <View style={styles.grid}>
        {singles.slice(0, width ? MOST_TILES : 0).map((product) => (
          <ProductTile
            key={product.id}
            product={product}
            price={waitingPrice(product)}
            width={tileWidth}
            onPress={() => nav.product(product.id)}
            onPressIn={() => nav.warmProduct(product.id)}
          />
        ))}
      </View>
      {singles.length > MOST_TILES ? (
        <LinkCard
          icon="shopping-bag"
          title={hub.allProducts(products.length)}
          onPress={() => router.push(shopHref(communityId))}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: gap.block, rowGap: 18 },
  was: { color: 'rgba(255,255,255,0.8)', textDecorationLine: 'line-through' },
});
