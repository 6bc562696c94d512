/*
 * Hindi text for the earnings screen while money is held until the creator verifies.
 */
import type { manageMoney19 as en } from '../../en/convMoney/manageMoney19';
import type { HindiOf } from '../../HindiOf';

/**
 * The line listing PAN, selfie, bank account and social profile must match the steps really asked
 * for, and {0} in h0ToVerify is what remains.
 */
export const manageMoney19: HindiOf<typeof en> = {
  titleEarnings: 'कमाई',
  subMoney0: 'पैसे · {0}',
  labelDownload: 'बिक्री डाउनलोड करें',
  moneyKickerHeldUntilYou: 'वेरिफ़ाई होने तक रुके हुए',
  divGetVerifiedAnd: 'वेरिफ़ाई हो जाएँ, अगले पेआउट में ये मिल जाएँगे।',
  spanVerifyBefore0: '{0} से पहले वेरिफ़ाई करें',
  actionVerifyNow: 'वेरिफ़ाई करें',
  h0ToVerify: '{0} बाकी',
  tagAbout0Min: 'करीब {0} मिनट',
  mPANASelfie: 'आपका PAN, एक सेल्फ़ी, बैंक अकाउंट और एक सोशल प्रोफ़ाइल।',
  statReady: 'तैयार',
  statHeld: 'रुके हुए',
  statSales: 'बिक्री',
};
