import type { credits as en } from '../en/credits';
import type { HindiOf } from '../HindiOf';

export const credits: HindiOf<typeof en> = {
  title: 'क्रेडिट',
  purpose: 'लाइव सलाह, प्रायोरिटी मैसेज और टिप के लिए। क्रेडिट की अवधि ख़त्म हो सकती है।',
  balance: 'आपका बैलेंस',
  everywhere: 'आपकी सभी कम्युनिटी में चलते हैं',
  add: 'क्रेडिट जोड़ें',
  pack: (count) => `${count.toLocaleString('en-IN')} क्रेडिट`,
  get: (pack, price) => `${price} में ${pack} लें`,
  history: 'लेन-देन',
  noHistory: 'अभी कुछ नहीं',
  noHistoryBody: 'आप जो ख़रीदेंगे और ख़र्च करेंगे, वह यहाँ दिखेगा।',
  earlier: 'पहले के दिखाएँ',
  kinds: {
    credit_expiry: 'अवधि ख़त्म हुई',
    credit_grant: 'zelmora की ओर से तोहफ़ा',
    credit_refund: 'वापस मिले',
    credit_reversal: 'पैक का पैसा लौटाया गया',
    credit_spend: 'क्रेडिट से पेमेंट',
    referral_reward: 'आपके लिंक से दोस्त जुड़ा',
    referral_reversal: 'दोस्त की ख़रीदारी का पैसा लौटाया गया',
    referral_welcome: 'दोस्त के लिंक से जुड़ने का बोनस',
  },
};
