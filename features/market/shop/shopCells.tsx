/*
 * Draws one product as a cell of the shop's list: ShopCard for two to a row on a phone, GridCell
 * for the wide grid. Both take the same callbacks with a product id and bind the id themselves, so
 * the list can hand the same functions to all cells. They are wrapped in memo, which skips a
 * drawing only while the props stay identical.
 */
import { memo } from 'react';
import { View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { KitProductCard } from '../kit/KitProductCard';
import { ProductTile } from '../kit/ProductTile';
import { stockOf } from '../kit/stockOf';

interface ShopCardProps {
  communityId: string;
  product: MarketProduct;
  line: string;
  onOpen: (productId: string) => void;
  onPressIn: (productId: string) => void;
}

/** A product in the phone's grid. */
export const ShopCard = memo(function ShopCard({
  communityId,
  product,
  line,
  onOpen,
  onPressIn,
}: ShopCardProps) {
  const { market, yourDay } = useStrings();
  const { id, name, pricePaise, mrpPaise, imageKeys, toPay } = product;
  const price = pricePaise > 0 ? rupees(pricePaise) : market.free;
  // A product that waits for its payment is not shown as sold out, even when its stock is out; its
  // card says that it is to be paid instead. The old price appears only when it is higher than the
  // present one.
  const soldOut = stockOf(product) === 'out' && !toPay ? market.outOfStock : null;
  return (
    <KitProductCard
      communityId={communityId}
      title={name}
      price={price}
      label={soldOut ? [name, price, soldOut].join(', ') : undefined}
      was={mrpPaise && mrpPaise > pricePaise ? rupees(mrpPaise) : null}
      photo={imageKeys[0]}
      soldOut={soldOut}
      line={toPay ? yourDay.toPay : line}
      onPress={() => onOpen(id)}
      onPressIn={() => onPressIn(id)}
    />
  );
});

/**
 * `width` is the column's width in whole points as the list worked it out, and `picked` puts a
 * ground behind the tile.
 */
interface GridCellProps extends Omit<ShopCardProps, 'communityId' | 'line'> {
  width: number;
  picked: boolean;
}

/** A product in the wide grid. */
export const GridCell = memo(function GridCell({ product, width, picked, onOpen, onPressIn }: GridCellProps) {
  const { c } = useTheme();
  return (
    <View style={picked && { backgroundColor: c.sheet, borderRadius: radius.lg }}>
      <ProductTile
        product={product}
        width={width}
        onPress={() => onOpen(product.id)}
        onPressIn={() => onPressIn(product.id)}
      />
    </View>
  );
});
