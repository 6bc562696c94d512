import type { nicheExamples as en } from '../en/nicheExamples';
import type { HindiOf } from '../HindiOf';

export const nicheExamples: HindiOf<typeof en> = {
  neutral: {
    consultGuidance: 'आप क्या जानना चाहते हैं, कुछ लाइनों में बताएँ।',
    eventName: 'रविवार की मुलाकात',
    teacher: 'टीचर',
  },
  byNiche: {
    trading_finance: { eventName: 'शनिवार की चार्ट क्लास', teacher: 'मेंटर' },
    exam_prep: { eventName: 'आख़िरी महीने का रिवीज़न कैंप' },
    fitness: { eventName: 'रविवार की पार्क दौड़', teacher: 'कोच' },
    careers: { eventName: 'मॉक इंटरव्यू का दिन', teacher: 'मेंटर' },
    wellness: { eventName: 'नदी किनारे सुबह का योग', teacher: 'गाइड' },
    cooking: { eventName: 'बिरयानी वर्कशॉप', teacher: 'शेफ़' },
    travel: { eventName: 'सितंबर में स्पीति' },
    lifestyle_fashion: { eventName: 'त्योहार की स्टाइलिंग', teacher: 'स्टाइलिस्ट' },
    gadgets_tech: { eventName: 'फ़ोन कैमरे के साथ सैर' },
    spiritual_astrology: {
      consultGuidance: 'जन्म की तारीख़, समय और जगह लिखें, और जो बात मन में है वह बताएँ।',
      eventName: 'पूर्णिमा का सत्संग',
      teacher: 'गाइड',
    },
    music_dance: { eventName: 'ओपन माइक की शाम' },
    languages: { eventName: 'शनिवार को अंग्रेज़ी बोलें' },
    coding_skills: { eventName: 'एक दिन में ऐप बनाएँ', teacher: 'मेंटर' },
    parenting_kids: { eventName: 'नन्हे बच्चों की कहानियाँ' },
    beauty: { eventName: 'ब्राइडल मेकअप क्लास', teacher: 'आर्टिस्ट' },
    arts_crafts: { eventName: 'ब्लॉक प्रिंटिंग वर्कशॉप', teacher: 'आर्टिस्ट' },
    business: { eventName: 'बिज़नेस वालों का नाश्ता', teacher: 'मेंटर' },
    gaming: { eventName: 'शुक्रवार के स्क्रिम', teacher: 'कोच' },
    sports: { eventName: 'वीकेंड नेट प्रैक्टिस', teacher: 'कोच' },
    health_nutrition: { eventName: 'टिफ़िन प्लान करने की क्लास', teacher: 'कोच' },
    ai_tools: { eventName: 'दुकान के लिए AI', teacher: 'मेंटर' },
  },
};
