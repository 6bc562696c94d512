/*
 * Hindi text for a manage screen that shows earnings, with payouts and plans as its segments.
 */
import type { tMan04 as en } from '../../en/convMoney/tMan04';
import type { HindiOf } from '../../HindiOf';

/**
 * In mPaidTo0, {0} is the destination and {1} the date; held money waits until delivery or
 * approval.
 */
export const tMan04: HindiOf<typeof en> = {
  titleManage: 'मैनेज',
  titleEarnings: 'कमाई',
  subMoney0: 'पैसे · {0}',
  labelDownload: 'बिक्री डाउनलोड करें',
  purposeWhatYouEarned: 'आपने क्या कमाया, और वह कब मिलेगा।',
  segPayouts: 'पेआउट',
  segPlans: 'प्लान',
  kickReadyToPay: 'पेआउट के लिए तैयार',
  mPaidTo0: '{0} में {1} को भेजेंगे',
  kickHeld: 'रुके हुए',
  mUntilDeliveredOr: 'डिलीवर या मंज़ूर होने तक',
  row1Earned: 'आपकी कमाई',
  sectionNextPayouts: 'अगला पेआउट',
};
