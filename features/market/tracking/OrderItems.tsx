import type { MarketOrder } from '@/contract/marketOrders';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';

import { KitArtTile } from '../kit/KitArtTile';
import { productLook } from '../kit/productLook';
import { useProductPhotos } from '../marketReads';
import { fileKind } from '../orders/orderFiles';
import { orderNumber } from './orderNumber';

/** What was ordered. With `named`, each line says which order it belongs to. */
export function OrderItems({ order, named = false }: { order: MarketOrder; named?: boolean }) {
  const { community, market } = useStrings();
  const texts = community.orders;
  const photoOf = useProductPhotos(order.communityId);
  return (
    <Card kind="list">
      {order.items.map(
        ({ id, productId, kind, name, variantLabel, file, kindWord, quantity, unitPricePaise }, at) => {
          const label = variantLabel ?? ([fileKind(file), kindWord].filter(Boolean).join(' ') || null);
          const meta = texts.itemMeta(label, quantity);
          return (
            <Row
              key={id}
              leading={
                <KitArtTile
                  {...productLook(kind === 'digital' ? kind : 'physical', at)}
                  size={44}
                  photo={photoOf(productId)}
                />
              }
              title={name}
              meta={named ? texts.state.itemWithOrder(meta, orderNumber(order)) : meta}
              right={
                <Text weight="bold">
                  {unitPricePaise > 0 ? rupees(unitPricePaise * quantity) : market.free}
                </Text>
              }
            />
          );
        },
      )}
    </Card>
  );
}
