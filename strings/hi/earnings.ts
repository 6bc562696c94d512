import type { earnings as en } from '../en/earnings';
import type { HindiOf } from '../HindiOf';
import { gst } from './earnings/gst';
import { lines } from './earnings/lines';
import { page } from './earnings/page';
import { payouts } from './earnings/payouts';

export const earnings: HindiOf<typeof en> = { gst, ...lines, ...page, payout: payouts };
