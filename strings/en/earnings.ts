import { gst } from './earnings/gst';
import { lines } from './earnings/lines';
import { page } from './earnings/page';
import { payouts } from './earnings/payouts';

export const earnings = { gst, ...lines, ...page, payout: payouts };
