/*
 * Registers four requests that change a market order after payment: move it to a later step, take
 * its last step back, type in its tracking, or book a demo courier. Each handler gets the order
 * from orderToManage, changes it in place and answers with view(). Going forward is guarded by
 * mustLieAhead, going back by comparing the asked status with lastStep. Delivery is the one step
 * tied to money: reaching it frees what was held for the creator, and taking it back holds that
 * again.
 */
import { lastStep } from '@/contract/agreed/lastStep';
import type { Fulfilled, NewTracking } from '@/contract/marketOrders';
import { audit } from '../communities/audit';
import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { inDays } from '../frame/indiaDays';
import { freeHeld, holdAgain } from '../money/freeHeld';
import { marketOrderView, setStatus, type StoredOrder } from '../money/StoredOrder';
import { communityBy } from '../world/access';
import { courierOf } from './courier';
import { noteHandOver } from './opensByItself';
import { orderToManage } from './orderReads';
import { tellBuyer } from './tellBuyer';

const MOVES: Fulfilled[] = ['packed', 'shipped', 'delivered'];
const STEPS: StoredOrder['status'][] = ['paid', ...MOVES];

const movedOn = () => refuse(409, 'order.moved_on', 'This order has moved on. Look at it again');

const parcelOf = ({ parcel }: StoredOrder) =>
  parcel?.shippingAddress ? parcel : refuse(409, 'order.no_parcel', 'This order has nothing to post');

/**
 * Steps may be skipped but not repeated or reversed. From packed (1), shipped (2) passes and
 * packed is refused; a status outside STEPS gives -1 and is refused too.
 */
function mustLieAhead(order: StoredOrder, status: Fulfilled) {
  const at = STEPS.indexOf(order.status);
  if (at < 0 || STEPS.indexOf(status) <= at) movedOn();
}

const checkTracking = (typed: NewTracking) => ({
  courier: checkText(typed, 'courier', { max: 60 }),
  number: checkText(typed, 'number', { max: 60 }),
  url: null,
});

on(
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/status',
  ({ world, me, path, body }) => {
    const { order, view } = orderToManage(world, me, path);
    const status = checkOneOf(body, 'status', MOVES);
    const note = body.note === undefined ? null : checkText(body, 'note', { min: 0, max: 500 });
    mustLieAhead(order, status);
    // What is not posted is handed over in one step.
    const parcel = status === 'delivered' ? null : parcelOf(order);
    // Tracking is optional here, and is checked before setStatus, so a refused field leaves the
    // order at its old step.
    if (parcel && status === 'shipped' && body.tracking) parcel.tracking = checkTracking(body.tracking);
    setStatus(order, status);
    if (status === 'delivered') {
      const community = communityBy(world, path.communityId);
      noteHandOver(community, order);
      freeHeld(world, community.creatorId);
    }
    tellBuyer(world, order, status, note);
    return view();
  },
);

on(
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/take-back',
  ({ world, me, path, body }) => {
    const { order, view } = orderToManage(world, me, path);
    // The request names the step it wants undone, so a second click cannot undo the step before it
    // as well.
    const status = lastStep(marketOrderView(order), Date.now());
    // A colleague may have taken it back already: the step before it was none.
    if (!status || status !== body.status) return movedOn();
    order.events = order.events.filter((event) => event.status !== status);
    // Goes back to the furthest step that still has an event. An order that went straight from
    // paid to shipped falls back to paid, not to packed.
    order.status = STEPS.findLast((step) => order.events.some((event) => event.status === step)) ?? 'paid';
    // It belongs to another parcel.
    if (status === 'shipped' && order.parcel && !order.parcel.shipment) order.parcel.tracking = null;
    if (status === 'delivered') {
      noteHandOver(communityBy(world, path.communityId), order, false);
      holdAgain(world, order);
    }
    // Undoing packed stops here: sendBy stays and the buyer is told nothing.
    if (status === 'packed') return view();
    // Whoever was told by when to send it has as many days again.
    order.sendBy = undefined;
    tellBuyer(world, order, `not_${status}`);
    return view();
  },
);

on(
  'PUT /v1/communities/{communityId}/market/manage/orders/{orderId}/tracking',
  ({ world, me, path, body }) => {
    const { order, view } = orderToManage(world, me, path);
    // Read before setStatus changes it, because it also picks the message: a corrected number on a
    // shipped order tells of tracking, a first one of shipping.
    const isShipped = order.status === 'shipped';
    if (!isShipped) mustLieAhead(order, 'shipped');
    parcelOf(order).tracking = checkTracking(body);
    if (!isShipped) setStatus(order, 'shipped');
    tellBuyer(world, order, isShipped ? 'tracking' : 'shipped');
    return view();
  },
);

on('POST /v1/communities/{communityId}/market/manage/orders/{orderId}/shipment', ({ world, me, path }) => {
  const { order, view } = orderToManage(world, me, path);
  const community = communityBy(world, path.communityId);
  if (courierOf(community).account.status !== 'connected')
    refuse(409, 'shipment.not_connected', 'Connect a courier account first');
  const parcel = parcelOf(order);
  mustLieAhead(order, 'shipped');
  // A repeated request gets the booking that exists, without a second audit entry or message.
  if (parcel.shipment) return view();
  parcel.shipment = { status: 'booked', labelUrl: null, pickupOn: inDays(1) };
  const number = order.number ?? order.id.slice(0, 8);
  parcel.tracking = { courier: 'Demo Courier', number: `DC${number}`, url: null };
  audit(community, {
    by: me,
    action: 'order.courier_booked',
    target: { kind: 'order', id: order.id },
    subject: number,
  });
  tellBuyer(world, order, 'tracking');
  return view();
});
