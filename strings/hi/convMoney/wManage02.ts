/*
 * Hindi text for a manage screen that pairs tool search with an earnings summary.
 */
import type { wManage02 as en } from '../../en/convMoney/wManage02';
import type { HindiOf } from '../../HindiOf';

/**
 * Hindi word order puts {1} before {0} in span0Earned: with {0} as ₹500 and {1} as 7 it reads "7
 * दिन में ₹500 की कमाई". Keep the numbers, not their order.
 */
export const wManage02: HindiOf<typeof en> = {
  titleManage: 'मैनेज',
  labelSearch: 'टूल खोजें',
  purposeOnlyYouAnd: 'यह सिर्फ़ आप और आपकी टीम देखती है।',
  actionOpen: 'खोलें',
  titleEarnings: 'कमाई',
  subMoney0: 'पैसे · {0}',
  segAll: 'सब',
  segSales: 'बिक्री',
  segPayouts: 'पेआउट',
  segRefunds: 'रिफ़ंड',
  moneyKickerReadyToPay: 'पेआउट के लिए तैयार',
  divReachesYourBank: '{0} में {1} को भेजेंगे',
  span0Earned: '{1} दिन में {0} की कमाई',
  t17NextPayout: 'अगला पेआउट · {0}',
  actionChangePayoutAccount: 'पेआउट अकाउंट बदलें',
};
