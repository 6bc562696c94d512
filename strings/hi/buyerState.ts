import type { buyerState as en } from '../en/buyerState';
import type { HindiOf } from '../HindiOf';

export const buyerState: HindiOf<typeof en> = {};
