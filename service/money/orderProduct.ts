import { awaitsNumber } from '../communities/imports';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { whyRefused } from '../frame/words';
import { personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { automaticDiscount, discountFor } from './coupons';
import { makeOrder, orderRecord, placed } from './makeOrder';
import { forSaleBy } from './sold';
import { freeNow, mustBePayable } from './stillPayable';

interface Wish {
  productId: string;
  couponCode?: string;
}

/** One thing as an order lists it, with the discount that needs no code. */
function offered(world: World, me: Person, productId: string) {
  const thing = forSaleBy(world, productId, me);
  const { sold, kind, name, pricePaise, community, interval, ref = null } = thing;
  const items = [{ sold, kind, productId, name, unitPricePaise: pricePaise, ref }];
  const byItself = community && !interval ? automaticDiscount(world, community, me, items) : null;
  return { thing, items, byItself };
}

/** One thing, paid once. */
function priced(world: World, me: Person, { productId, couponCode }: Wish) {
  const { thing, items, byItself } = offered(world, me, productId);
  const { kind, pricePaise, community, interval, owned } = thing;
  if (owned) refuse(409, 'purchase.already_owned', 'You have this already');
  const coupon = couponCode ? discountFor(world, community, me, couponCode, items) : byItself;
  if (coupon && byItself && coupon.discountPaise < byItself.discountPaise)
    refuse(422, 'coupon.smaller', 'You already get a bigger discount');
  if (interval) refuse(422, 'purchase.not_payable', 'This cannot be bought here');
  // What the shop gives away is taken here like anything else; a free course has a way in of its own.
  if (pricePaise === 0 && kind === 'course') freeNow();
  return { communityId: community?.id ?? null, items, coupon };
}

/** What was paid for in Google Play, at its price. The store knows none of our discounts. */
export function orderFromStore(world: World, me: Person, productId: string) {
  const { communityId, items } = priced(world, me, { productId });
  const { play } = forSaleBy(world, productId, me);
  const asked = items.map((item) => ({
    ...item,
    unitPricePaise: play?.playPricePaise ?? item.unitPricePaise,
  }));
  return makeOrder(world, me, { communityId, items: asked }).order;
}

on('GET /v1/products/{productId}/coupons/{code}', ({ world, me, path: { productId, code } }) => {
  const { coupon } = priced(world, me, { productId, couponCode: code });
  return coupon?.code
    ? { code: coupon.code, discountPaise: coupon.discountPaise }
    : refuse(422, 'coupon.invalid', 'This coupon does not exist');
});

on('POST /v1/orders', ({ world, me, body }) => {
  const wish = {
    productId: checkText(body, 'productId'),
    couponCode: body.couponCode && checkText(body, 'couponCode'),
  };
  const fromPostId = body.fromPostId && checkText(body, 'fromPostId');
  const made = makeOrder(world, me, { ...priced(world, me, wish), fromPostId });
  const { externalTransactionToken, buyerState } = body;
  if (externalTransactionToken && buyerState) made.order.ucb = { externalTransactionToken, buyerState };
  return placed(made);
});

on('GET /v1/products/{productId}', ({ world, me, path: { productId } }) => {
  const offer = offered(world, me, productId);
  const { community, sold: _sold, ref: _ref, play: _play, ...thing } = offer.thing;
  const asked = orderRecord(me.id, { communityId: community?.id ?? null, items: offer.items });
  return {
    id: productId,
    description: null,
    inside: [],
    imageKey: null,
    mrpPaise: null,
    interval: null,
    groupId: null,
    courseId: null,
    credits: null,
    renewsAt: null,
    ...thing,
    discountPaise: offer.byItself?.discountPaise ?? 0,
    awaitsNumber:
      !thing.owned && !!community && !!thing.groupId && awaitsNumber(world, community, thing.groupId, me),
    refusal: thing.owned ? null : whyRefused(me.locale, () => mustBePayable(world, asked)),
    community: community && {
      id: community.id,
      name: community.name,
      creatorName: personBy(world, community.creatorId).displayName,
      avatarKey: community.avatarKey ?? null,
      suspended: community.communityStatus === 'suspended',
    },
  };
});
