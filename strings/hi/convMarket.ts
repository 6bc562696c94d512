/*
 * Hindi wording for two shop pages, a fitness kit sent by courier and ready-made money trackers.
 */
import type { convMarket as en } from '../en/convMarket';
import type { HindiOf } from '../HindiOf';

/**
 * {0} sits inside a phrase in subShopFit but stands alone after the dot in subBookBuy.
 */
export const convMarket: HindiOf<typeof en> = {
  buyShop12: {
    titleSummerShredKit: 'गर्मियों की फ़िटनेस किट',
    subShopFit: 'दुकान · {0} के साथ फ़िट',
    labelShare: 'शेयर करें',
    labelCart: 'आपका बैग',
    mBandsPosted: 'बैंड कूरियर से घर आएँगे',
    actionBuy0: 'ख़रीदें · {0}',
  },
  buyTrade04: {
    titleTrackers: 'ट्रैकर',
    subBookBuy: 'बुकिंग और ख़रीद · {0}',
    purposeReadyMadeSheetsTo: 'अपने पैसों का हिसाब रखने के लिए तैयार शीट।',
  },
};
