import type { wideMoney as en } from '../../en/manageTab/wideMoney';
import type { HindiOf } from '../../HindiOf';

export const wideMoney: HindiOf<typeof en> = {
  salesIn: 'बिक्री के पैसे आए',
  salesInMeta: (amount) => `30 दिन में ${amount}`,
  held: 'कुछ पैसे रुके हैं',
  heldWhy: 'डिलीवर या मंज़ूर होने तक',
  nothingHeld: 'कुछ रुका नहीं है',
  ready: 'पेआउट के लिए तैयार',
  readyMeta: (amount) => `अभी ${amount}`,
  paidTo: (account) => `${account} में भेजेंगे`,
  paidToNone: 'अकाउंट जोड़ते ही आपको मिलेंगे',
  owed: 'जितने पैसे तैयार थे, उससे ज़्यादा लौट गए। अगली बिक्री से हिसाब बराबर हो जाएगा।',
  cameBack: (amount) => `${amount} आपके बैंक तक नहीं पहुँचे। वजह “पेआउट” में देखें।`,
  paidWhen: (weekday) => `हर ${weekday}`,
  change: 'अकाउंट बदलें',
  add: 'अकाउंट जोड़ें',
  paidToUpi: 'आपकी UPI ID पर भेजे',
  paidToBank: 'आपके बैंक में भेजे',
  feeRate: (percent) => `${percent}% फ़ीस`,
  heldTill: 'डिलीवरी तक रुके हुए',
};
