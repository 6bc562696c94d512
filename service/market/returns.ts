/*
 * Opens a return and holds what the later steps share: the blank record, the notices to those who
 * manage orders, and the lookup of an order within its community. A request is checked against the
 * order's state and the time since delivery; then the order changes status, its parcel gets the
 * record and the sellers are told. A second route keeps the firm for an order's invoice.
 */
import { RETURN_DAYS } from '@/contract/agreed/waits';
import { checkText } from '../frame/checkField';
import { checkGstin } from '../frame/checkGstin';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten, type Both } from '../frame/words';
import { DAY_MS, hasPassed, later } from '../frame/indiaDays';
import { marketOrderView, nameOf, setStatus, type StoredOrder } from '../money/StoredOrder';
import { orderBy } from '../money/storedOrders';
import { notify, whileWaiting } from '../people/notifications';
import { communityBy, personBy, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/**
 * Null means not settled yet. In refundDuePaise it differs from 0, which says that a return was
 * approved with nothing to pay.
 */
export const UNDECIDED = {
  status: 'requested',
  refundPaise: null,
  refundDuePaise: null,
  decisionNote: null,
  decidedAt: null,
  returnAddress: null,
  postBy: null,
  receivedAt: null,
  expiresAt: null,
} as const;

/** Nobody answers their own return. */
export function tellSellers(
  world: World,
  order: StoredOrder,
  type: 'order.return_requested' | 'order.return_overdue' | 'order.answers_changed',
  body: Both,
) {
  // The order must belong to a community; the recurring check tests this before it calls.
  const community = communityBy(world, order.communityId!);
  const back = type === 'order.answers_changed' ? undefined : order.parcel?.return;
  // The status is kept as it is now and compared later, so a notice about a requested return stops
  // waiting once the return is approved or declined. Changed answers have no such condition.
  const before = back?.status;
  for (const who of whoMay(community, 'orders.manage'))
    if (who !== order.buyerId)
      notify(world, who, {
        type,
        title: asWritten(nameOf(order)),
        body,
        link: `/community/${community.id}/market/manage/orders/${order.id}`,
        communityId: community.id,
        until: back && whileWaiting(() => back.status === before),
      });
}

export function tellOfRequest(world: World, order: StoredOrder) {
  const who = personBy(world, order.buyerId).displayName;
  tellSellers(world, order, 'order.return_requested', {
    en: `${who} would like to return it`,
    hi: `${who} ने वापसी माँगी है`,
  });
}

export function myOrder(world: World, me: Person, path: { communityId: string; orderId: string }) {
  const order = orderBy(world, path.orderId, me);
  // An order of another community gets the same answer as a missing one.
  return order.communityId === path.communityId
    ? order
    : refuse(404, 'order.not_found', 'This order does not exist');
}

/**
 * One delivered event within the period is enough, so after two deliveries the later one decides.
 * Without any, returns are closed.
 */
const returnsAreOpen = ({ events }: StoredOrder) =>
  events.some(({ status, at }) => status === 'delivered' && !hasPassed(later(at, RETURN_DAYS * DAY_MS)));

on('POST /v1/communities/{communityId}/market/orders/{orderId}/return', ({ world, me, path, body }) => {
  const order = myOrder(world, me, path);
  const reason = checkText(body, 'reason', { min: 3, max: 500 });
  const { parcel } = order;
  // A declined return puts the order back to delivered but leaves its record here, so a parcel can
  // have one request in its life.
  if (parcel?.return) refuse(409, 'return.exists', 'You have asked for a return already');
  if (!parcel || order.status !== 'delivered' || !marketOrderView(order).physical)
    refuse(409, 'return.not_delivered', 'Only a delivered parcel can be returned');
  if (!returnsAreOpen(order)) refuse(409, 'return.too_late', 'Returns close 7 days after delivery');

  setStatus(order, 'return_requested');
  // The spread gives each return its own object to change. It has to be in place before
  // tellOfRequest, which reads its status for the notice.
  parcel.return = { ...UNDECIDED, id: nextId(), reason, createdAt: new Date().toISOString() };
  tellOfRequest(world, order);
  return marketOrderView(order);
});

on(
  'POST /v1/communities/{communityId}/market/orders/{orderId}/invoice-buyer',
  ({ world, me, path, body }) => {
    const order = myOrder(world, me, path);
    const isOff = body.gstin === '' && body.company === '';
    const firm = isOff
      ? null
      : { gstin: checkGstin(body, 'invoice.gstin'), company: checkText(body, 'company', { max: 200 }) };
    // Null takes an earlier firm off the order.
    order.invoiceBuyer = firm;
    return { ok: true };
  },
);
