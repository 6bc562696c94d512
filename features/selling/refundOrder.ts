import type { OrderStatus, ProductKind } from '@/contract/orders';
import type { CommunityOrder, TeamOrderEndpoints } from '@/contract/teamOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { orFind } from '@/core/api/orFind';
import { rupees } from '@/core/format/rupees';
import { activeLocale } from '@/core/locale/activeLocale';
import { tempMessageId } from '@/core/realtime/tempMessageId';
import { type Strings, stringsFor } from '@/strings/stringsFor';

type Page = TeamOrderEndpoints['/v1/communities/{communityId}/orders']['get']['answer'];

/** Money has gone back, or its parcel has gone out, since the amount was shown. */
export class StaleRefund extends ApiError {
  constructor(
    readonly order: CommunityOrder,
    why: 'staleRefund' | 'sentMeanwhile' = 'staleRefund',
  ) {
    super('refund.stale', stringsFor(activeLocale()).orders.team[why], 409);
  }
}

const isSent = (status: OrderStatus) => status === 'shipped' || status === 'delivered';

/** "3× Notebook, Pen". */
export const itemsLabel = ({ items }: Pick<CommunityOrder, 'items'>) =>
  items.map(({ name, quantity }) => (quantity > 1 ? `${quantity}× ${name}` : name)).join(', ');

/** What has not gone back yet. */
export const restPaise = ({
  totalPaise,
  refundedPaise,
}: Pick<CommunityOrder, 'totalPaise' | 'refundedPaise'>) => totalPaise - refundedPaise;

/** The same for all payments of made-to-order work, one of which this is. */
export const workRestPaise = (order: CommunityOrder) => order.workLeftPaise ?? restPaise(order);

const NOTHING_TO_END: readonly ProductKind[] = ['physical', 'tip', 'credits'];

/** Whether a full refund may take away a place, a course or a file. */
const mayEndThings = ({ items }: CommunityOrder) => items.some(({ kind }) => !NOTHING_TO_END.includes(kind));

/** A parcel that has not left: what was in it is for others to buy as soon as its money is back. */
const goesOnSale = ({ items, status }: CommunityOrder) =>
  (status === 'paid' || status === 'packed') && items.some(({ kind }) => kind === 'physical');

/** What a full refund does to the thing that was paid for. */
export function endNote(order: CommunityOrder, words: Strings['orders']['team']) {
  if (order.seatLeftPaise) return words.seatStays(rupees(order.seatLeftPaise));
  const notes = [goesOnSale(order) && words.onSaleAgain, mayEndThings(order) && words.alsoEnds];
  return notes.filter(Boolean).join(' ') || null;
}

/** The order as it stands now, however old it is. */
export async function readOrder(communityId: string, orderId: string) {
  let before: string | undefined;
  do {
    const params = { path: { communityId }, query: { limit: 50, before } };
    const page: Page = await answerOf(api.GET('/v1/communities/{communityId}/orders', { params }));
    const order = page.orders.find(({ id }) => id === orderId);
    if (order) return order;
    before = page.nextBefore ?? undefined;
  } while (before);
  return undefined;
}

interface Refund {
  communityId: string;
  orderId: string;
  /** What was left of the payment when the amount was shown. */
  leftPaise: number;
  /** How the order stood then: one whose parcel has been sent since is not refunded unseen. */
  shownStatus?: OrderStatus;
  reason: string;
  /** A part of it; all that is left, unless given. */
  amountPaise?: number;
  /** With the other payments for the same made-to-order work. */
  wholeWork?: boolean;
}

/** Gives back what somebody agreed to, once: also when a colleague was faster, or an earlier answer was lost. */
export async function refundOrder({ communityId, orderId, leftPaise, shownStatus, ...body }: Refund) {
  const restOf = body.wholeWork ? workRestPaise : restPaise;
  const before = await readOrder(communityId, orderId);
  if (before && restOf(before) !== leftPaise) throw new StaleRefund(before);
  if (before && shownStatus && isSent(before.status) && !isSent(shownStatus))
    throw new StaleRefund(before, 'sentMeanwhile');
  const restAfter = leftPaise - (body.amountPaise ?? leftPaise);
  await orFind<unknown>(
    () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/orders/{orderId}/refund', {
          params: { path: { communityId, orderId } },
          body: { ...body, leftPaise, clientKey: tempMessageId() },
        }),
      ),
    async () => {
      const now = await readOrder(communityId, orderId);
      return now && restOf(now) <= restAfter ? now : undefined;
    },
  ).catch(async (error: unknown) => {
    // A colleague pressed while this one was on its way.
    const now =
      error instanceof ApiError && error.code === 'refund.stale' && (await readOrder(communityId, orderId));
    throw now ? new StaleRefund(now) : error;
  });
}
