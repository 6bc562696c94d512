import type { hubV7A as en } from '../../en/offers/hubV7A';
import type { HindiOf } from '../../HindiOf';

export const hubV7A: HindiOf<typeof en> = {};
