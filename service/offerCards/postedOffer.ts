import type { NewMessage } from '@/contract/groupMessage';
import type { OfferPayload } from '@/contract/messagePayload';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { refuse } from '../frame/Refusal';
import { couponsOf, OPEN_COUPON } from '../money/coupons';
import { mayManage, mustBeStaff } from '../world/access';
import { offeredItem, SOLD_AS } from './offerCards';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import { OFFER_KINDS, type Offerable, type Reader } from './offerSources';

function makeCoupon({ community }: Reader, item: Offerable, discount: NonNullable<OfferPayload['discount']>) {
  const discountType = checkOneOf(discount, 'type', ['percent', 'amount'] as const);
  const value = checkWhole(discount, 'value', { min: 1 });
  if (!item.pricePaise || value >= (discountType === 'percent' ? 100 : item.pricePaise))
    refuse(422, 'offer.discount_too_big', 'A discount must leave something to pay');
  const validTill = discount.validTill === undefined ? null : checkText(discount, 'validTill');
  if (validTill && !(Date.parse(validTill) > Date.now()))
    refuse(422, 'offer.discount_over', 'A discount must end in the future');
  const id = nextId();
  const code = `CHAT${id.replaceAll('-', '').slice(-6).toUpperCase()}`;
  couponsOf(community).push({
    ...OPEN_COUPON,
    id,
    code,
    discountType,
    value,
    validTill,
    usesPerMember: item.call ? 1 : null,
    onlyFor: item.id,
  });
  return code;
}

/**
 * The discount of an offer ends with its post, and is there again with it, unless the creator has ended it in the shop.
 * A code of the shop stays as it is.
 */
export function setOfferOver(community: StoredCommunity, { kind, payload }: StoredMessage, isOver: boolean) {
  const { couponCode }: Partial<OfferPayload> = payload ?? {};
  const coupon = kind === 'offer' && couponsOf(community).find(({ code }) => code && code === couponCode);
  if (!coupon || !coupon.onlyFor || isOver === (coupon.archivedAt !== null)) return;
  if (isOver) Object.assign(coupon, { archivedAt: new Date().toISOString(), restsWithPost: true });
  else if (coupon.restsWithPost) coupon.archivedAt = null;
}

/** The payload that an offer post is kept with: its item's title, and the coupon that its discount has become. */
export function postedOffer(reader: Reader, payload: NewMessage['payload']) {
  mustBeStaff(reader.world, reader.me, reader.community.id);
  const { offer, discount }: Partial<OfferPayload> = payload ?? {};
  const kind = checkOneOf(offer, 'kind', OFFER_KINDS);
  const item = offeredItem(reader, kind, checkText(offer, 'id'));
  // It becomes a coupon that everybody can use.
  if (discount) mayManage(reader.world, reader.me, reader.community.id, 'products.manage');
  if (discount && !SOLD_AS[kind]) refuse(422, 'offer.no_discount', 'This takes no discount');
  return {
    offer: { kind, id: item.id },
    title: item.title,
    ...(discount && { discount, couponCode: makeCoupon(reader, item, discount) }),
  };
}
