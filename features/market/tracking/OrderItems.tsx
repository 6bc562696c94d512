import type { MarketOrder } from '@/contract/marketOrders';
import { dotted } from '@/core/format/dotted';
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

interface OrderItemsProps {
  order: MarketOrder;
  /** Each line says which order it belongs to. */
  named?: boolean;
  /** For whoever packs it: a bundle names what goes into the parcel. */
  packing?: boolean;
}

/** What was ordered. */
export function OrderItems({ order, named = false, packing = false }: OrderItemsProps) {
  const {
    community: { orders: texts },
  } = useStrings();
  const photoOf = useProductPhotos(order.communityId);
  return (
    <Card kind="list">
      {order.items.map((item, at) => {
        const { id, kind, name, variantLabel, file, kindWord, quantity, unitPricePaise } = item;
        const label = variantLabel ?? ([fileKind(file), kindWord].filter(Boolean).join(' ') || null);
        const parcels = packing && item.bundled?.filter((thing) => thing.kind === 'physical');
        const meta = dotted(
          texts.itemMeta(label, quantity),
          parcels && parcels.map((thing) => thing.name).join(', '),
        );
        return (
          <Row
            key={id}
            wrap={packing}
            leading={
              <KitArtTile
                {...productLook(kind === 'digital' ? kind : 'physical', at)}
                size={44}
                photo={photoOf(item)}
              />
            }
            title={name}
            meta={named ? texts.state.itemWithOrder(meta, orderNumber(order)) : meta}
            right={<Text weight="bold">{rupees(unitPricePaise * quantity)}</Text>}
          />
        );
      })}
    </Card>
  );
}
