import type { hubV7CA as en } from '../../en/offers/hubV7CA';
import type { HindiOf } from '../../HindiOf';

export const hubV7CA: HindiOf<typeof en> = {};
