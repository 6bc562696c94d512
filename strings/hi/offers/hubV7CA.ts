import type { hubV7CA as en } from '../../en/offers/hubV7CA';
import type { HindiOf } from '../../HindiOf';

export const hubV7CA: HindiOf<typeof en> = {
  howItWorks: 'यह कैसे होता है',
  nextSlots: 'अगले ख़ाली समय',
  inTheBox: 'डिब्बे में क्या है',
  read: 'पढ़ें',
};
