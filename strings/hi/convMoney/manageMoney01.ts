/*
 * Hindi text for the earnings screen with money ready to be paid out.
 */
import type { manageMoney01 as en } from '../../en/convMoney/manageMoney01';
import type { HindiOf } from '../../HindiOf';

/**
 * In divPaidTo0, {0} is the destination and {1} the date.
 */
export const manageMoney01: HindiOf<typeof en> = {
  titleEarnings: 'कमाई',
  subMoney0: 'पैसे · {0}',
  labelDownload: 'बिक्री डाउनलोड करें',
  purposeWhatYouEarned: 'आपने क्या कमाया, और वह कब मिलेगा।',
  moneyKickerReadyToPay: 'पेआउट के लिए तैयार',
  divPaidTo0: '{0} में {1} को भेजेंगे',
  hEarned: 'आपकी कमाई',
  mIncludes0GST: '{0} GST शामिल: {1}',
};
