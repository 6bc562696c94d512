/*
 * Draws one order as a list row: the buyer's photo and name, and at the right the total with a tag
 * under it if the order has one. The second line, the selection and the press are left to the list
 * that shows the row.
 */
import { View } from 'react-native';

import type { SellerOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { orderTag } from './orderList';

/**
 * Takes from RowProps just what the lists vary. `row` is spread last, so a wider type would let a
 * caller replace the buyer's name or photo.
 */
type OrderRowProps = { order: SellerOrder } & Pick<RowProps, 'meta' | 'sel' | 'style' | 'onPress'>;

export function OrderRow({ order, ...row }: OrderRowProps) {
  const tag = orderTag(useStrings(), order);
  return (
    <Row
      wrap
      leading={<PersonPhoto name={order.buyer.name} uri={publicAssetUrl(order.buyer.avatarKey)} />}
      title={order.buyer.name}
      right={
        <View style={{ alignItems: 'flex-end', gap: 4 }}>
          <Text weight="bold">{rupees(order.totalPaise)}</Text>
          {tag ? (
            <View>
              <Tag {...tag} />
            </View>
          ) : null}
        </View>
      }
      {...row}
    />
  );
}
