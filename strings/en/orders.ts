/*
 * Wording for a buyer's orders: the status names, payment that waits or failed, and refunds. The
 * team's view has its own group.
 */
import { purchases } from './orders/purchases';
import { team } from './orders/team';

/**
 * Status keys are the order states themselves, so a new state needs an entry here. Purchases is
 * spread midway: it wins over equal keys above it and loses to those below.
 */
export const orders = {
  status: {
    pending: 'Not paid yet',
    paid: 'Paid',
    packed: 'Packed',
    shipped: 'Shipped',
    delivered: 'Delivered',
    failed: 'Payment failed',
    cancelled: 'Cancelled',
    return_requested: 'Return asked for',
    returned: 'Returned',
    refunded: 'Refunded',
  },
  refunded: (amount: string) => `${amount} refunded`,
  ...purchases,
  team,
  paymentPending: 'Waiting for your payment',
  paymentFailed: 'The payment did not go through',
  paymentPendingHint: 'The order goes ahead once it is paid.',
  paymentFailedHint: 'If money left your account, your bank sends it back.',
  payNow: 'Pay now',
  paying: 'Paying…',
  download: 'Download',
};
