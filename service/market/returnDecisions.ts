import type { OrderReturn } from '@/contract/marketOrders';
import { checkText, checkWhole } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { DAY_MS, indiaDate } from '../learning/indiaDays';
import { refundOrder } from '../money/refundOrder';
import { salesOf } from '../money/sold';
import { setStatus, type StoredOrder } from '../money/StoredOrder';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { orderToManage } from './orderReads';
import { giveStockBack } from './stock';
import { tellBuyer } from './tellBuyer';

const POST_DAYS = 7;
const OPEN_DAYS = 14;

const leftOf = ({ totalPaise, refundedPaise }: StoredOrder) => totalPaise - refundedPaise;

/** With all of the money the order is "refunded", with a part of it "returned". */
function payBack(world: World, order: StoredOrder, back: OrderReturn, by: Person) {
  const left = leftOf(order);
  const paise = Math.min(back.refundDuePaise ?? left, left);
  if (order.status !== 'refunded')
    refundOrder(world, order.id, { paise: paise < left ? paise : undefined, reason: back.reason, by });
  if (order.status === 'return_requested') setStatus(order, 'returned');
  Object.assign(back, { status: 'refunded', refundPaise: paise, refundDuePaise: null });
}

on(
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/return/decision',
  ({ world, me, path, body }) => {
    const { order, view } = orderToManage(world, me, path);
    const back = order.parcel?.return;
    if (back?.status !== 'requested' || order.status !== 'return_requested')
      refuse(409, 'return.decided', 'This return is not waiting for an answer');
    if (typeof body?.approve !== 'boolean') refuse(422, 'return.no_answer', 'Approve or decline the return');
    const decisionNote =
      body.note === undefined ? null : checkText(body, 'note', { min: 0, max: 500 }) || null;
    const decidedAt = new Date().toISOString();

    if (!body.approve) {
      Object.assign(back, { status: 'rejected', decisionNote, decidedAt });
      order.status = 'delivered';
      order.events.push({ status: 'return_rejected', at: decidedAt });
      tellBuyer(world, order, 'return_rejected', decisionNote);
      return view();
    }

    const left = leftOf(order);
    const refundDuePaise =
      body.refundPaise === undefined ? left : checkWhole(body, 'refundPaise', { min: 1, max: left });
    const wanted = (body.waitForParcel || body.returnAddress !== undefined) && {
      returnAddress: checkText(body, 'returnAddress', { max: 300 }),
      postBy: indiaDate(POST_DAYS),
      expiresAt: new Date(Date.now() + OPEN_DAYS * DAY_MS).toISOString(),
    };
    Object.assign(back, { status: 'approved', decisionNote, decidedAt, refundDuePaise, ...wanted });
    order.events.push({ status: 'return_approved', at: decidedAt });
    if (!body.waitForParcel) payBack(world, order, back, me);
    tellBuyer(world, order, 'return_approved', decisionNote);
    return view();
  },
);

on(
  'POST /v1/communities/{communityId}/market/manage/orders/{orderId}/return/received',
  ({ world, me, path }) => {
    const { order, view } = orderToManage(world, me, path);
    const back = order.parcel?.return;
    if (!back?.returnAddress || (back.status === 'refunded' && back.receivedAt))
      refuse(409, 'return.not_awaited', 'No parcel is on its way back');
    back.receivedAt ??= new Date().toISOString();
    if (back.status === 'approved') payBack(world, order, back, me);
    for (const sale of salesOf(world, order)) giveStockBack(sale);
    tellBuyer(world, order, 'return_received');
    return view();
  },
);
