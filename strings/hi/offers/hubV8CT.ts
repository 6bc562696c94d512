import type { hubV8CT as en } from '../../en/offers/hubV8CT';
import type { HindiOf } from '../../HindiOf';

export const hubV8CT: HindiOf<typeof en> = {
  howItWorks: 'यह कैसे होता है',
};
