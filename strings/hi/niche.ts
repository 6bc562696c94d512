import type { niche as en } from '../en/niche';
import type { HindiOf } from '../HindiOf';

export const niche: HindiOf<typeof en> = {
  memberBodyGroups: (name) =>
    name
      ? `${name} किसी भी ग्रुप में जो रेसिपी कार्ड पोस्ट करते हैं, वे यहाँ दिखते हैं, नए पहले।`
      : 'किसी भी ग्रुप में पोस्ट हुए रेसिपी कार्ड यहाँ दिखते हैं, नए पहले।',
  question: {
    caption: 'आपके बारे में',
    save: 'सेव करें',
    later: 'अभी नहीं',
    change: 'बदलें',
    seen: (creator) => `आपका जवाब सिर्फ़ ${creator} और टीम देखते हैं।`,
  },
  questions: {
    parenting_kids: {
      prompt: 'आपका बच्चा कितने साल का है?',
      options: {
        'Under 1': '1 साल से कम',
        '1-3': '1 से 3',
        '4-6': '4 से 6',
        '7-12': '7 से 12',
        '13+': '13 या ज़्यादा',
      },
    },
    exam_prep: {
      prompt: 'आप किस परीक्षा की तैयारी कर रहे हैं?',
      options: {
        bank: 'बैंक',
        ssc: 'एसएससी',
        railways: 'रेलवे',
        upsc: 'यूपीएससी',
        school: 'स्कूल',
        other: 'कोई और',
      },
    },
    languages: {
      prompt: 'यह भाषा आपको कितनी आती है?',
      options: { new: 'अभी शुरू कर रहे हैं', some: 'थोड़ी-थोड़ी', fluent: 'और निखारनी है' },
    },
  },
};
