/*
 * Hindi text for the earnings screen while payouts are paused after an account change.
 */
import type { manageMoney18 as en } from '../../en/convMoney/manageMoney18';
import type { HindiOf } from '../../HindiOf';

/**
 * Here divGoesOutOn puts the date in {0} and the destination in {1}, the reverse of divPaidTo0 in
 * manageMoney01.
 */
export const manageMoney18: HindiOf<typeof en> = {
  titleEarnings: 'कमाई',
  subMoney0: 'पैसे · {0}',
  labelDownload: 'बिक्री डाउनलोड करें',
  hPayoutsPauseFor: 'पेआउट {0} दिन रुके हैं, {1} तक',
  mYouChangedYour: 'आपने {0} को पेआउट अकाउंट बदला',
  actionNotMeGet: 'आपने नहीं बदला? मदद लें',
  moneyKickerReadyToPay: 'पेआउट के लिए तैयार',
  divGoesOutOn: '{0} को {1} में जाएँगे',
  statIn0Days: '{0} दिन में',
  statHeld: 'रुके हुए',
  statPaidOut: 'मिल चुके',
};
