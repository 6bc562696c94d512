import type { hubV8D3 as en } from '../../en/offers/hubV8D3';
import type { HindiOf } from '../../HindiOf';

export const hubV8D3: HindiOf<typeof en> = {
  howItWorks: 'यह कैसे होता है',
};
