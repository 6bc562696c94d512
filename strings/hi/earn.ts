import type { earn as en } from '../en/earn';
import type { HindiOf } from '../HindiOf';

export const earn: HindiOf<typeof en> = {
  salesMeta: 'प्लान, कोर्स, दुकान',
  salesMetaNiche: {
    trading_finance: 'रिसर्च, प्लान और कोर्स',
    exam_prep: 'कोर्स, टेस्ट और बैच',
    fitness: 'प्लान, प्रोग्राम, दुकान',
    cooking: 'क्लास, रेसिपी, दुकान',
    travel: 'ट्रिप, प्लान, दुकान',
    spiritual_astrology: 'रिपोर्ट, सलाह और प्लान',
  },
  credits: 'क्रेडिट से मिले',
  creditsCount: (count) => `${count} सवाल, चैट और टिप`,
  creditsMeta: 'पेड सवाल, चैट और टिप',
  fee: 'zelmora की फ़ीस',
  feeMeta: (share) => `बिक्री का ${share}%`,
  noRefunds: '30 दिन में कोई नहीं',
  earned: 'आपकी कमाई',
  gst: (rate, amount) => `${rate} GST: ${amount}`,
  purpose: (several) =>
    several ? 'आपकी सभी कम्युनिटी की कमाई, और वह कब मिलेगी।' : 'आपने क्या कमाया, और वह कब मिलेगा।',
};
