/*
 * Lets a community's staff make discounts, archive them and bring them back. A new one is built
 * field by field from the request, and each check refuses by throwing, so nothing is stored until
 * all have passed. Both handlers work on the list from couponsOf. The rule they share is that two
 * discounts in use may not have the same code.
 */
import type { NewCoupon } from '@/contract/market';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { couponBy, couponsOf } from '../money/coupons';
import { mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { productsOf } from './storedProducts';

const codeTaken = () => refuse(409, 'coupon.code_taken', 'You have a discount with this code already');

function checkCode(community: StoredCommunity, body: NewCoupon) {
  // Put into capitals before it is tested and compared, so "run-10" and "RUN-10" are one code.
  const code = checkText(body, 'code').toUpperCase();
  if (!/^[A-Z0-9_-]{3,24}$/.test(code))
    refuse(422, 'coupon.code_invalid', 'A code has 3 to 24 letters or digits');
  // Whoever has mistyped a code's percent, or sells with it again next year, archives the old one first.
  if (couponsOf(community).some((coupon) => coupon.code === code && !coupon.archivedAt)) codeTaken();
  return code;
}

const notSold = () => refuse(422, 'product.not_found', 'This is not for sale');

/**
 * An empty list of products passes, while one unknown id refuses the whole request. Courses are
 * included only for a plain true, not for other values that count as true.
 */
function checkScope(community: StoredCommunity, body: NewCoupon) {
  const { productIds } = body;
  const isKnown = (productId: string) => productsOf(community).some(({ id }) => id === productId);
  if (!Array.isArray(productIds) || !productIds.every(isKnown)) notSold();
  const audience = checkOneOf(body, 'audience', ['all', 'plan', 'any_paid']);
  // The first productId guards against groups that have no product: without it, a missing
  // planProductId could match one of them.
  const plan =
    audience === 'plan'
      ? (community.groups.find(({ productId }) => productId && productId === body.planProductId) ?? notSold())
      : null;
  return {
    productIds,
    includesCourses: body.includesCourses === true,
    audience,
    planProductId: plan?.productId ?? null,
    planName: plan?.name ?? null,
  };
}

function checkLastDay(body: NewCoupon) {
  if (!body.validTill) return null;
  const end = new Date(checkText(body, 'validTill'));
  // A date that cannot be read gives NaN, which is not greater than now. It is refused here,
  // before toISOString could throw.
  return end.getTime() > Date.now()
    ? end.toISOString()
    : refuse(422, 'coupon.end_invalid', 'This date cannot be used');
}

on('POST /v1/communities/{communityId}/market/manage/coupons', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const kind = checkOneOf(body, 'kind', ['coupon', 'automatic']);
  const discountType = checkOneOf(body, 'discountType', ['percent', 'amount']);
  const limit = (field: 'usesPerMember' | 'maxUses') =>
    body[field] == null ? null : checkWhole(body, field, { min: 1 });
  // A percentage runs from 1 to 100, an amount has no upper limit here. An automatic discount has
  // no code, and a maxUses that is sent with it is dropped.
  const coupon = {
    id: nextId(),
    kind,
    code: kind === 'coupon' ? checkCode(community, body) : null,
    discountType,
    value: checkWhole(body, 'value', { min: 1, max: discountType === 'percent' ? 100 : undefined }),
    ...checkScope(community, body),
    minOrderPaise: checkWhole(body, 'minOrderPaise'),
    usesPerMember: limit('usesPerMember'),
    maxUses: kind === 'coupon' ? limit('maxUses') : null,
    usedCount: 0,
    validTill: checkLastDay(body),
    archivedAt: null,
    since: new Date().toISOString(),
  };
  couponsOf(community).unshift(coupon);
  return coupon;
});

on('PATCH /v1/communities/{communityId}/market/manage/coupons/{couponId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const coupon =
    couponsOf(community).find(({ id }) => id === path.couponId) ??
    refuse(404, 'coupon.invalid', 'This coupon does not exist');
  // While this one was archived, its code may have gone to another. Bringing it back would then
  // leave two in use under one code. Automatic discounts have no code and skip this.
  if (!body.archived && coupon.code && couponBy(community, coupon.code) !== coupon) codeTaken();
  // Archiving twice keeps the first date.
  coupon.archivedAt = body.archived ? (coupon.archivedAt ?? new Date().toISOString()) : null;
  coupon.restsWithPost = false;
  return coupon;
});
