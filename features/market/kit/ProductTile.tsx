/*
 * Draws a product as a grid tile: picture, status tag in the corner, name, price and kind. What
 * stands for the price is settled once and goes to both the visible Price and the spoken label, so
 * the two agree.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { kindLine } from '../nicheShop';
import { Price } from './Price';
import { ProductImage } from './ProductImage';
import { productStatus } from './productStatus';
import { TwoLines } from './TwoLines';

interface ProductTileProps {
  product: MarketProduct;
  /**
   * Sets the tile's width and the width at which the picture is asked for; the picture's box then
   * fills the tile as a square.
   */
  width: number;
  /** In place of its own price: what waits until its creator is verified. */
  price?: string;
  onPress: () => void;
  /** Early enough to start reading the product's page. */
  onPressIn?: () => void;
}

/**
 * The memo compares props shallowly, so it spares a render only when the parent passes the same
 * product object and the same handlers again.
 */
export const ProductTile = memo(function ProductTile({
  product,
  width,
  price,
  onPress,
  onPressIn,
}: ProductTileProps) {
  const strings = useStrings();
  const { c } = useTheme();
  const { id, kind, name, imageKeys, pricePaise, mrpPaise } = product;
  const status = productStatus(strings, product);
  // The caller's `price` wins, then the word for free when the price is 0; undefined lets the
  // amount itself through. At 49900 paise with no `price`, Price and the label each format the
  // number with `rupees`.
  const word = price ?? (pricePaise > 0 ? undefined : strings.market.free);
  return (
    <Press
      {...instantPress}
      feel="wide"
      role="button"
      aria-label={[name, word ?? rupees(pricePaise), status?.label].filter(Boolean).join(', ')}
      onPress={onPress}
      onPressIn={onPressIn}
      style={[styles.tile, { width }]}
    >
      <ProductImage
        assetId={imageKeys[0]}
        seed={id}
        w={width}
        kitIcon={kind === 'digital' ? 'file' : 'bag'}
      />
      {status ? (
        <View style={[styles.corner, { backgroundColor: c.sheet }]}>
          <Tag {...status} />
        </View>
      ) : null}
      <View style={styles.words}>
        <TwoLines text={name} />
        <Price pricePaise={pricePaise} mrpPaise={mrpPaise} word={word} />
        <Text variant="m" numberOfLines={1}>
          {kindLine(strings, product)}
        </Text>
      </View>
    </Press>
  );
});

/**
 * The corner is absolute, so it lies over the picture and adds no gap to the column.
 */
const styles = StyleSheet.create({
  tile: { gap: 8 },
  corner: { position: 'absolute', top: 8, left: 8, borderRadius: radius.tag },
  words: { gap: 2, paddingHorizontal: 2 },
});
