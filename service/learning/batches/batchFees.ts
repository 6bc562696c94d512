import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { checkoutOf, makeOrder } from '../../money/makeOrder';
import { type Sale, sold } from '../../money/sold';
import { mySide } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import { hasCome } from '../indiaDays';
import { feeView } from './batchView';
import { batchesOf, isOpenFee } from './storedBatches';

const feesOf = (community: StoredCommunity, personId: string) =>
  batchesOf(community).flatMap((batch) =>
    batch.places
      .filter((place) => place.personId === personId)
      .flatMap((place) => place.fees.map((fee) => ({ batch, place, fee }))),
  );

on('GET /v1/communities/{communityId}/batch-fees/mine', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return {
    fees: feesOf(community, me.id).map(({ batch, place, fee }) => feeView(community, batch, place, fee)),
  };
});

on('POST /v1/communities/{communityId}/batch-fees/{feeId}/pay', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const { batch, place, fee } =
    feesOf(community, me.id).find((each) => each.fee.id === path.feeId) ??
    refuse(404, 'batch.fee_not_found', 'This is no longer there');
  if (!isOpenFee(fee)) refuse(409, 'batch.fee_closed', 'This fee is no longer open');
  // Who pays in parts sees which one this is.
  const isInParts = batch.feeMode === 'one_time' && (batch.instalments ?? 1) > 1;
  const part = isInParts && 1 + place.fees.filter(({ period }) => period < fee.period).length;
  const { order } = makeOrder(world, me, {
    communityId: community.id,
    items: [
      {
        sold: 'fee',
        kind: 'custom_service',
        productId: batch.productId,
        name: part ? `${batch.name} · Part ${part} of ${batch.instalments}` : batch.name,
        unitPricePaise: fee.amountPaise,
        ref: fee.id,
      },
    ],
  });
  const { product, ...checkout } = checkoutOf(world, order);
  return { ...checkout, name: product.name };
});

const feeOfSale = ({ community, buyer, item }: Sale) =>
  community ? feesOf(community, buyer.id).find(({ fee }) => fee.id === item.ref) : undefined;

sold.fee = {
  check(sale) {
    const found = feeOfSale(sale);
    if (!found || !isOpenFee(found.fee)) refuse(409, 'batch.fee_closed', 'This fee is no longer open');
  },
  paid(sale) {
    const found = feeOfSale(sale);
    if (!found) return;
    const { place, fee } = found;
    fee.status = 'paid';
    fee.paidAt = sale.order.paidAt;
    if (place.status === 'paused' && !place.fees.some((each) => isOpenFee(each) && hasCome(each.dueAt)))
      place.status = 'active';
  },
  undone(sale) {
    const fee = feeOfSale(sale)?.fee;
    if (!fee || !sale.order.paidAt) return;
    fee.status = 'refunded';
    fee.resolvedAt = new Date().toISOString();
  },
};
