import type { hubV8D1 as en } from '../../en/offers/hubV8D1';
import type { HindiOf } from '../../HindiOf';

export const hubV8D1: HindiOf<typeof en> = {
  howItWorks: 'यह कैसे होता है',
};
