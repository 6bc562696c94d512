/*
 * Shows a product as a pressable list row: picture, name, one line of status or kind, and the
 * price without its discount tag.
 */
import { View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';

import { kindLine } from '../nicheShop';
import { Price } from './Price';
import { ProductImage } from './ProductImage';
import { productStatus } from './productStatus';

interface ProductRowProps {
  product: MarketProduct;
  onPress: () => void;
  onPressIn?: () => void;
}

export function ProductRow({ product, onPress, onPressIn }: ProductRowProps) {
  const strings = useStrings();
  // With no image keys the first one is undefined, and ProductImage then draws art whose colour is
  // worked out from the id, so it is the same here as on the product's tile.
  const { id, kind, name, imageKeys, pricePaise, mrpPaise } = product;
  // There is one line to fill, so a status takes the place of the kind, which shows only when
  // productStatus returns null.
  const line = productStatus(strings, product)?.label ?? kindLine(strings, product);
  return (
    <Row
      title={name}
      leading={
        <ProductImage
          assetId={imageKeys[0]}
          seed={id}
          size={64}
          kitIcon={kind === 'digital' ? 'file' : 'bag'}
        />
      }
      meta={
        <View>
          {line ? (
            <Text variant="m" numberOfLines={1}>
              {line}
            </Text>
          ) : null}
          <Price pricePaise={pricePaise} mrpPaise={mrpPaise} showTag={false} />
        </View>
      }
      chevron
      onPress={onPress}
      onPressIn={onPressIn}
    />
  );
}
