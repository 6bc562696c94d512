import type { hubKinds as en } from '../../en/offers/hubKinds';
import type { HindiOf } from '../../HindiOf';

export const hubKinds: HindiOf<typeof en> = {
  nextSlots: 'अगले खाली समय',
};
