/*
 * Hindi wording for something made to order around the buyer's own work.
 */
import type { buyAi09 as en } from '../../en/convMarketSell/buyAi09';
import type { HindiOf } from '../../HindiOf';

export const buyAi09: HindiOf<typeof en> = {
  titleBuiltForYou: 'आपके लिए बना',
  subBookBuy: 'बुकिंग और ख़रीद · {0}',
  purpose0BuildsIt: '{0} इसे आपके काम के हिसाब से बनाते हैं।',
  sectionHowItWorks: 'यह कैसे होता है',
};
