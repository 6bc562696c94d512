import type { verify as en } from '../../en/manageTab/verify';
import type { HindiOf } from '../../HindiOf';

export const verify: HindiOf<typeof en> = {
  title: 'वेरिफ़िकेशन',
  section: 'कम्युनिटी',
  identityTitle: 'आपकी पहचान',
  copyCode: 'अपना कोड कॉपी करें',
  codeCopied: 'कॉपी हो गया',
  short: { identity: 'पहचान', selfie: 'सेल्फ़ी', bank: 'बैंक अकाउंट', social: 'सोशल प्रोफ़ाइल' },
  inReview: (step) => `${step}: जाँच चल रही है`,
  meta: {
    identity: 'हम आपका नाम PAN से मिला रहे हैं',
    selfie: 'हम आपका चेहरा कागज़ों से मिला रहे हैं',
    bank: 'हम बैंक से पूछ रहे हैं कि अकाउंट किसका है',
    social: 'हम आपकी प्रोफ़ाइल में आपका कोड देख रहे हैं',
  },
  passed: {
    identity: 'आपका नाम और PAN मिल गए',
    selfie: 'यह आप ही हैं',
    bank: 'अकाउंट आपका ही है',
    social: 'हम आपकी प्रोफ़ाइल में आपका कोड देख रहे हैं',
  },
  passedPan: (last4, name) => `PAN के आख़िरी अक्षर ${last4} · ${name}`,
  checking: (link) => `आपकी प्रोफ़ाइल: ${link}`,
  verifiedStep: 'वेरिफ़िकेशन पूरा',
  verifiedMeta: 'आप अपनी सभी कम्युनिटी में बेच सकते हैं',
  reviewTitle: 'हम आपकी जानकारी जाँच रहे हैं',
  reviewBody: 'ज़्यादा से ज़्यादा एक दिन लगेगा। होते ही हम आपको बताएँगे।',
  keepSelling: 'तब तक आप बेचते रह सकते हैं।',
  sellingOpensLater: 'यह होते ही आप बेच पाएँगे।',
  heldThen: ' तब तक आपके लिए रखे हैं।',
  numberMismatch: 'दोनों नंबर अलग हैं',
};
