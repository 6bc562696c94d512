import type { payout as en } from '../../en/manageTab/payout';
import type { HindiOf } from '../../HindiOf';

export const payout: HindiOf<typeof en> = {
  earned: (from, to) => `${from} – ${to} की कमाई`,
  earnedUpTo: (day) => `${day} तक की कमाई`,
  earnedMeta: (sales) => `${sales} बिक्री`,
  sent: (day) => `${day} को भेजा`,
  sendsOn: (day) => `${day} को जाएगा`,
  utr: (utr) => `UTR ${utr}`,
  utrPending: 'बैंक का नंबर जल्द आएगा',
  noUtr: 'बैंक का नंबर साथ में आएगा',
  failed: 'यह नहीं पहुँचा',
  failedMeta: 'पैसे अगले पेआउट में जुड़ेंगे।',
  late: 'देरी: बैंक में काम चल रहा है',
  lateMeta: 'बैंक 7 कामकाजी दिन ले सकते हैं। हम रोज़ पूछते हैं।',
  onWay: 'आपके बैंक को भेज दिया',
  onWayMeta: (day) => `${day} तक आ जाना चाहिए`,
  inBank: (account) => `${account} में`,
  inBankYourBank: 'आपके बैंक में',
  inBankOn: (day) => `${day} को पहुँचा`,
  inBankMeta: 'पहुँचते ही आपका बैंक बता देगा।',
};
