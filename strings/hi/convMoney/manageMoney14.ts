/*
 * Hindi text for the subscriber list, with filter chips and a short glossary of payment states.
 */
import type { manageMoney14 as en } from '../../en/convMoney/manageMoney14';
import type { HindiOf } from '../../HindiOf';

/**
 * The two glossary rows describe successive stages: retries while the member stays in, then some
 * extra days to pay before the group closes.
 */
export const manageMoney14: HindiOf<typeof en> = {
  titleSubscribers: 'प्लान वाले मेंबर',
  subPlans0: 'प्लान · {0}',
  labelDownload: 'मेंबर की लिस्ट डाउनलोड करें',
  chipAll: 'सब',
  chipActive: 'चालू',
  chipTrial: 'ट्रायल',
  chipPastDue: 'पेमेंट नहीं हुआ',
  chipGrace: 'मोहलत',
  chipPaused: 'रुके हुए',
  sectionWhatEachWord: 'किस शब्द का क्या मतलब है',
  row1APaymentFailed: 'एक पेमेंट नहीं हुआ',
  row1MetaWeRetryThey: 'हम फिर कोशिश करते हैं। तब तक वे जुड़े रहते हैं।',
  row2RetriesAreOver: 'हमारी कोशिशें पूरी हो गईं',
  row2MetaExtraDaysBefore: 'ग्रुप बंद होने से पहले पेमेंट के लिए कुछ दिन और।',
};
