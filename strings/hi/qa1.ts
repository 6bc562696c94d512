import type { qa1 as en } from '../en/qa1';
import type { HindiOf } from '../HindiOf';
import { byCode } from '../byCode';

const PRICE_ENDS: Readonly<Record<string, string>> = { month: '/माह', quarter: '/तिमाही', year: '/साल' };

export const qa1: HindiOf<typeof en> = {
  showTopics: (count) => (count === 1 ? '1 विषय दिखाएँ' : `${count} विषय दिखाएँ`),
  goesTo: (name) => `${name} में सबको जाएगा।`,
  priority: 'प्रायोरिटी',
  creditsLeft: (count) => ` · ${count} क्रेडिट बाकी`,
  costAndLeft: (cost, left) => ` · ${cost} क्रेडिट · ${left} बाकी`,
  getCredits: 'क्रेडिट लें',
  priorityHint: (hours) => `${hours} घंटे में जवाब, वरना क्रेडिट वापस`,
  kinds: { open: 'खुला', private: 'प्राइवेट' },
  createInPurpose: 'चुनें यह किस कम्युनिटी में जाए।',
  search: {
    placeholder: (name) => `${name} में खोजें`,
    aliasLine: 'कुछ सदस्य नाम की जगह नंबर दिखाते हैं।',
    typePosts: (name) => `${name} की पोस्ट खोजने के लिए कोई शब्द लिखें।`,
    typePeople: (name) => `${name} में लोगों को खोजने के लिए नाम लिखें।`,
    paidGroup: (count) => `पेड ग्रुप · ${count} सदस्य`,
  },
  get: {
    channelFrom: (name) => `चैनल · ${name} की पोस्ट`,
    channel: 'चैनल',
    groupChat: 'ग्रुप चैट',
    paidGroup: 'पेड ग्रुप',
    paidEvery: {
      month: 'पेड ग्रुप · हर महीने',
      quarter: 'पेड ग्रुप · हर 3 महीने',
      year: 'पेड ग्रुप · हर साल',
    },
    priceTag: (price, interval) => price + (byCode(PRICE_ENDS, interval ?? '') ?? ''),
  },
  categoryChips: {
    arts_crafts: ['किट', 'ओरिजिनल', 'पैटर्न'],
    parenting_kids: ['उम्र 3–4', 'उम्र 5–7', 'उम्र 8–10'],
    cooking: ['मसाला मिक्स', 'अचार', 'किट'],
    lifestyle_fashion: ['लुकबुक', 'कपड़े', 'एक्सेसरी'],
    coding_skills: ['कोड किट', 'नोट्स', 'टेम्पलेट'],
    business: ['टेम्पलेट', 'चेकलिस्ट', 'गाइड'],
  },
  switchNext: (title, when) => `अगला: ${title} · ${when}`,
  continueCourse: {
    title: 'पढ़ाई जारी रखें',
    button: 'जारी रखें',
    meta: (course, done, total) => `${course} · ${total} में से ${done} पाठ पूरे`,
  },
  hubPurpose: {
    learn: 'कोर्स, क्लास और टेस्ट।',
    shop: 'ख़रीदने की चीज़ें, घर मँगाएँ या डाउनलोड करें।',
    one: 'क्रिएटर के साथ समय, सिर्फ़ आप दोनों।',
    events: 'वर्कशॉप, मुलाकातें और ट्रिप।',
    challenges: 'रोज़ थोड़ा-थोड़ा, सब साथ में।',
  },
};
