import type { paymentFailed as en } from '../../en/growth/paymentFailed';
import type { HindiOf } from '../../HindiOf';

export const paymentFailed: HindiOf<typeof en> = {
  title: 'आपका पेमेंट नहीं हो पाया',
  body: 'रिन्यूअल का पैसा नहीं कट पाया।',
  accessUntil: (date) => `आप ${date} तक जुड़े रहेंगे।`,
  closed: 'पेमेंट होते ही यह फिर खुल जाएगा।',
  payAgain: (amount) => `${amount} दोबारा दें`,
  later: 'बाद में',
  paidTitle: 'पेमेंट हो गया। आप फिर जुड़ गए हैं।',
  noneTitle: 'कुछ बकाया नहीं',
  noneBody: 'यहाँ आपका कोई पेमेंट बाकी नहीं है।',
};
