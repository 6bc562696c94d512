import type { hubV8CG as en } from '../../en/offers/hubV8CG';
import type { HindiOf } from '../../HindiOf';

export const hubV8CG: HindiOf<typeof en> = {};
