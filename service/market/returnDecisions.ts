/*
 * Takes a return from the seller's answer to its end: it is declined, or approved with the money
 * sent at once or after the parcel is confirmed. Both routes change the return record on the
 * order's parcel, and both pay through payBack. The amount agreed at approval waits in
 * refundDuePaise until payBack clears it, so approval has to come before receipt. A recurring
 * check reminds people of returns left open too long, and closes an overdue one for which nothing
 * is due.
 */
import type { OrderReturn } from '@/contract/marketOrders';
import { checkText, checkWhole } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import type { Both } from '../frame/words';
import { DAY_MS, hasCome, inDays, later } from '../frame/indiaDays';
import { refundOrder } from '../money/refundOrder';
import { setStatus, type StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { dayWords } from '../frame/timeWords';
import { communityBy, mustBeOthers, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { isOverdue, orderToManage } from './orderReads';
import { tellOfRequest, tellSellers } from './returns';
import { tellBuyer } from './tellBuyer';

const POST_DAYS = 7;
const OPEN_DAYS = 14;

/**
 * An order of 50000 paise with 20000 refunded already has 30000 left.
 */
const leftOf = ({ totalPaise, refundedPaise }: StoredOrder) => totalPaise - refundedPaise;

/** With all of the money the order is "refunded", with a part of it "returned". Says whether any was sent. */
function payBack(world: World, order: StoredOrder, back: OrderReturn, by: Person) {
  const left = leftOf(order);
  // The agreed amount may be older than another refund, so it is capped: with 30000 due and 20000
  // left, 20000 is paid. Without an agreed amount, everything left goes back.
  const paise = Math.min(back.refundDuePaise ?? left, left);
  // An order with nothing left to pay still passes through refundOrder, unless it is refunded
  // already. A part is passed as its amount, the whole remainder as undefined.
  if (order.status !== 'refunded' && (paise > 0 || left === 0))
    refundOrder(world, order.id, { paise: paise < left ? paise : undefined, reason: back.reason, by });
  // The status is read again after refundOrder: an order still in return_requested becomes
  // returned.
  if (order.status === 'return_requested') setStatus(order, 'returned');
  Object.assign(back, { status: 'refunded', refundPaise: paise, refundDuePaise: null });
  return paise > 0;
}

/** Until when the parcel has to be posted, and that the money waits for it. */
function whatToPost({ postBy, refundDuePaise }: OrderReturn): Both[] {
  if (!postBy) return [];
  const day = dayWords(postBy);
  const post = { en: `Post it back by ${day.en}`, hi: `पार्सल ${day.hi} तक वापस भेजें` };
  // payBack sets refundDuePaise to null, so a buyer who was paid at once reads the posting date
  // without a promise of money.
  return refundDuePaise ? [post, { en: 'Then you get your money', hi: 'फिर आपको पैसे मिलेंगे' }] : [post];
}

on(
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/return/decision',
  ({ world, me, path, body }) => {
    const { order, view } = orderToManage(world, me, path);
    mustBeOthers(communityBy(world, path.communityId), me, order.buyerId);
    const back = order.parcel?.return;
    // An empty note becomes null, so the tests on decisionNote below know one kind of absence.
    const decisionNote =
      body?.note === undefined ? null : checkText(body, 'note', { min: 0, max: 500 }) || null;
    const isAwaited = back?.status === 'approved';
    // What came back may be another thing: its seller says what. That nothing came can't be said before its time.
    const isRefused =
      isAwaited && body?.approve === false && (!!(body.otherCame && decisionNote) || isOverdue(back));
    // A new request takes either answer. An approved one can only be declined, and only on the
    // grounds in isRefused, so a second approval ends here with 409.
    if (!back || (back.status !== 'requested' && !isRefused) || order.status !== 'return_requested')
      refuse(409, 'return.decided', 'This return is not waiting for an answer');
    if (typeof body?.approve !== 'boolean') refuse(422, 'return.no_answer', 'Approve or decline the return');
    const decidedAt = new Date().toISOString();

    if (!body.approve) {
      // A date here says that something did come, and it picks return_other instead of return_lost
      // below.
      const receivedAt = isAwaited && body.otherCame ? decidedAt : null;
      Object.assign(back, { status: 'rejected', decisionNote, decidedAt, receivedAt, refundDuePaise: null });
      // The order goes back to delivered, but its history gets return_rejected: returnsAreOpen
      // counts from delivered events, and another one would start the period anew.
      order.status = 'delivered';
      order.events.push({ status: 'return_rejected', at: decidedAt });
      const wrong = receivedAt ? 'return_other' : 'return_lost';
      tellBuyer(world, order, isAwaited ? wrong : 'return_rejected', decisionNote);
      return view();
    }

    const left = leftOf(order);
    const refundDuePaise =
      body.refundPaise === undefined ? left : checkWhole(body, 'refundPaise', { min: 1, max: left });
    // When this is false, the spread below adds nothing and the return keeps its null address, so
    // the received route will refuse it. With an address but no waitForParcel, the buyer is paid
    // now and still has to post the parcel.
    const wanted = (body.waitForParcel || body.returnAddress !== undefined) && {
      returnAddress: checkText(body, 'returnAddress', { max: 300 }),
      postBy: inDays(POST_DAYS),
      expiresAt: new Date(Date.now() + OPEN_DAYS * DAY_MS).toISOString(),
    };
    // This has to come before payBack, which reads refundDuePaise and then turns approved into
    // refunded.
    Object.assign(back, { status: 'approved', decisionNote, decidedAt, refundDuePaise, ...wanted });
    order.events.push({ status: 'return_approved', at: decidedAt });
    // Its money tells of a return by itself.
    const isPaid = !body.waitForParcel && payBack(world, order, back, me);
    // payBack also says false when it sent nothing, so the buyer of a free order is told here.
    if (!isPaid || decisionNote || back.postBy)
      tellBuyer(world, order, 'return_approved', decisionNote, whatToPost(back));
    return view();
  },
);

on(
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/return/received',
  ({ world, me, path }) => {
    const { order, view } = orderToManage(world, me, path);
    mustBeOthers(communityBy(world, path.communityId), me, order.buyerId);
    const back = order.parcel?.return;
    // A return that was paid at approval may still have its parcel on the way. It can be confirmed
    // until receivedAt is set.
    if (!back?.returnAddress || back.status === 'rejected' || (back.status === 'refunded' && back.receivedAt))
      refuse(409, 'return.not_awaited', 'No parcel is on its way back');
    back.receivedAt ??= new Date().toISOString();
    const isPaid = back.status === 'approved' && payBack(world, order, back, me);
    if (!isPaid) tellBuyer(world, order, 'return_received');
    return view();
  },
);

const overdue = (who: string): Both => ({
  en: `${who}’s parcel should be back by now. Has it come? Then confirm it. If not, say so`,
  hi: `${who} का पार्सल अब तक वापस आ जाना चाहिए था। आ गया है? तो बता दें। नहीं आया, तो वह भी बताएँ`,
});

/** One alert is easily passed over, and whoever has a broken thing counts on the answer. */
const isUnanswered = ({ status, createdAt }: OrderReturn) =>
  status === 'requested' && hasCome(later(createdAt, OPEN_DAYS * DAY_MS));

/** Once for the answer, and once for the parcel. */
const remindedOf = new WeakMap<OrderReturn, OrderReturn['status']>();

function remind(world: World, order: StoredOrder, back: OrderReturn) {
  if (remindedOf.get(back) === back.status) return;
  // The status is noted, not just the return: one reminded of as requested can be reminded of
  // again once it is approved and overdue.
  remindedOf.set(back, back.status);
  if (back.status === 'requested') return tellOfRequest(world, order);
  tellSellers(world, order, 'order.return_overdue', overdue(personBy(world, order.buyerId).displayName));
  tellBuyer(world, order, 'return_overdue');
}

// Only its seller knows whether the parcel has come: no money goes back before that.
everySecond((world) => {
  for (const order of ordersOf(world)) {
    const back = order.parcel?.return;
    if (!order.communityId || !back || !(isOverdue(back) || isUnanswered(back))) continue;
    const { creatorId } = communityBy(world, order.communityId);
    // Zero means that an approved return has nothing to pay, while null on an open request leads
    // to a reminder. Nobody pressed a button here, so the community's creator stands as the one
    // who refunds.
    if (back.refundDuePaise === 0) payBack(world, order, back, personBy(world, creatorId));
    else remind(world, order, back);
  }
});
