/*
 * Wording for the team that packs and refunds orders. Filters narrow the list, and the satisfies
 * check makes the compiler reject a filter that is neither an order status nor 'all'. The refund
 * lines follow the dialog through: reason, amount, warnings about what else ends or stays, and the
 * result. The meanwhile lines cover an order that changed while the dialog was open.
 */
import type { OrderStatus } from '@/contract/orders';

/** What a community's team sees of its orders. */
export const team = {
  purpose: 'Everything that members bought here.',
  filters: {
    all: 'All',
    paid: 'Paid',
    packed: 'Packed',
    shipped: 'On the way',
    delivered: 'Delivered',
    refunded: 'Refunded',
  } satisfies Partial<Record<OrderStatus | 'all', string>>,
  none: 'No orders yet',
  noneBody: 'Whatever members buy here shows up in this list.',
  noneOfKind: 'No orders like this',
  older: 'Show older orders',
  refund: 'Refund',
  refundOf: (item: string, buyer: string) => `Refund ${item} to ${buyer}`,
  close: 'Close',
  reason: 'Why?',
  reasonHint: 'It stands in the activity log. It is not sent to the buyer.',
  reasonMissing: 'Say why, in a few words.',
  amount: 'Amount',
  // An empty field means the whole remaining sum, so rest is what can still be refunded, not the
  // original price.
  amountHint: (rest: string) => `Leave it empty to give back all ${rest}.`,
  amountWrong: (rest: string) => `Write an amount up to ${rest}.`,
  giveAll: (rest: string) => `Refund all of ${rest}`,
  // For an order that is already partly refunded; giveAll is the wording when the sum is offered
  // as a whole.
  giveOther: (rest: string) => `Refund the other ${rest}`,
  give: (amount: string) => `Refund ${amount}`,
  staleRefund: 'Money has gone back for this order meanwhile. Look at what is left.',
  // Names the buyer as the one who made the change, so it does not fit a change by a teammate.
  changedMeanwhile: (buyer: string) =>
    `${buyer} has changed this order. Check what you packed, and the address on it.`,
  sentMeanwhile: 'This parcel has been sent meanwhile.',
  onSaleAgain:
    'What you have not sent can be bought again at once. Is it broken or gone? Archive it first, or change its stock afterwards.',
  alsoEnds: 'This can also end what the buyer paid for, and cannot be undone.',
  // A seat can be paid for in more than one payment. Refunding one of them leaves the seat
  // standing, so the text gives the other amount and points to the guest list for a full
  // cancellation.
  seatStays: (amount: string) =>
    `Another ${amount} was paid for this seat, so it stays. What goes back is not owed again. To cancel it all, refund the ticket in the guest list.`,
  // The same case for work that was paid in parts: only this payment goes back.
  otherStays: (amount: string) => `Another ${amount} was paid for this work. It does not go back with this.`,
  done: (amount: string, buyer: string) => `${amount} goes back to ${buyer}`,
};
