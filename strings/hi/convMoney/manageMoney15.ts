/*
 * Hindi text for the list of payouts, filtered by their state.
 */
import type { manageMoney15 as en } from '../../en/convMoney/manageMoney15';
import type { HindiOf } from '../../HindiOf';

/**
 * In the purpose line, {0} and {1} together name the recurring moment payouts leave, such as a day
 * and a time.
 */
export const manageMoney15: HindiOf<typeof en> = {
  titlePayouts: 'पेआउट',
  subMoney0: 'पैसे · {0}',
  labelDownload: 'पेआउट डाउनलोड करें',
  purposeEveryTransferZelmora: 'zelmora से आपको मिला हर पेआउट। ये हर {0} {1} पर जाते हैं।',
  kickNextPayout: 'अगला पेआउट',
  mTo0: '{0} में',
  chipAll: 'सब',
  chipPaid: 'मिल गए',
  chipNeedsYou: 'आपका काम बाकी',
  chipOnTheWay: 'रास्ते में',
};
