import type { ProductKind } from '@/contract/orders';
import { checkText } from '../frame/checkField';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { planOf } from '../creators/plans';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { orderPlan } from './groupPlans';
import { orderFromStore } from './orderProduct';
import { settleOrder } from './settleOrder';
import { forSaleBy } from './sold';
import { mustBePayable } from './stillPayable';
import { orderBy } from './storedOrders';

const DIGITAL: ProductKind[] = ['course', 'digital', 'credits', 'subscription', 'tip'];

/*
 * A plan of Google Play that ends or stops renewing here has to be cancelled at Google, too. Its next bill has to be put
 * off while nobody can pay in its community, and to follow its last paid day: a gift, a bundle or the creator's list moves
 * that. Until the platform does so, it has to tell the buyer that Google goes on billing.
 */

/** Google Play bills nothing below this. */
const LEAST_PAISE = 1000;

const modeFor = (pricePaise: number) => (pricePaise < LEAST_PAISE ? 'price_too_low' : 'razorpay');

on('GET /v1/checkout/billing', ({ world, me, query: { productId } }) => {
  const { kind, pricePaise, interval, play } = forSaleBy(world, productId, me);
  return {
    mode: modeFor(pricePaise),
    productId,
    pricePaise,
    digital: DIGITAL.includes(kind),
    kind: interval ? 'subs' : 'inapp',
    ...play,
  };
});

on('GET /v1/checkout/billing/order', ({ world, me, query }) => {
  const { id, items, totalPaise } = orderBy(world, query.orderId, me);
  return {
    mode: modeFor(totalPaise),
    productId: id,
    pricePaise: totalPaise,
    digital: items.some(({ kind }) => DIGITAL.includes(kind)),
  };
});

on('GET /v1/me/plan/billing', ({ me }) => ({
  mode: 'razorpay',
  productId: 'pro',
  pricePaise: planOf(me).pricePaise,
  digital: true,
}));

on('POST /v1/orders/{orderId}/choice', ({ world, me, path, body }) => {
  orderBy(world, path.orderId, me).ucb = {
    externalTransactionToken: checkText(body, 'externalTransactionToken'),
    buyerState: checkText(body, 'buyerState'),
  };
  return {};
});

/** Who handed each receipt in. The local service cannot ask Google, so it believes a receipt, but only once. */
const receiptsOf = keptFor((_world: World) => new Map<string, string>());

function redeem(world: World, me: Person, receipt: string, orderIdFor: () => string) {
  const holder = receiptsOf(world).get(receipt);
  if (holder && holder !== me.id)
    refuse(409, 'store.other_account', 'This purchase belongs to another account');
  if (holder) return { alreadyApplied: true };
  const order = orderBy(world, orderIdFor());
  // Google sends the money back when a purchase is refused here.
  if (order.paidAt) refuse(409, 'purchase.already_owned', 'You have this already');
  mustBePayable(world, order);
  settleOrder(world, order.id, 'play');
  receiptsOf(world).set(receipt, me.id);
  return { alreadyApplied: false };
}

on('POST /v1/orders/{orderId}/play', ({ world, me, path, body }) =>
  redeem(world, me, checkText(body, 'purchaseToken'), () => orderBy(world, path.orderId, me).id),
);

on('POST /v1/store/purchases', ({ world, me, body }) =>
  redeem(world, me, checkText(body, 'receipt'), () => {
    const productId = checkText(body, 'productId');
    const { play, interval } = forSaleBy(world, productId, me);
    if (!play?.androidSku || (body.sku && body.sku !== play.androidSku))
      refuse(422, 'store.wrong_product', 'This purchase is for something else');
    return (interval ? orderPlan(world, me, productId).order : orderFromStore(world, me, productId)).id;
  }),
);
