import type { modq as en } from '../en/modq';
import type { HindiOf } from '../HindiOf';

export const modq: HindiOf<typeof en> = {
  title: 'मॉडरेशन',
  held: 'रुकी हुई पोस्ट',
  noneHeld: 'कुछ भी रुका नहीं है',
  noneHeldBody: 'किसी नियम से रुकी पोस्ट यहाँ दिखेंगी।',
  plainWhy: {
    phone_number: 'फ़ोन नंबर है',
    link: 'लिंक है',
    custom_phrase: 'रोका जाने वाला शब्द है',
    ai_intent: 'धोखा लगता है',
    other: 'जाँच के लिए रुकी है',
  },
  reviewed: { approve: 'पोस्ट अब सबको दिखेगी', remove: 'पोस्ट हटा दी गई' },
  lists: { muted: 'म्यूट मेंबर', removed: 'हटाए गए मेंबर' },
  mutedNow: (name) => `${name} अब म्यूट हैं`,
  lifted: (name) => `${name} फिर पोस्ट कर सकते हैं`,
  rules: 'नियम',
  rulesSub: 'ये कम्युनिटी के सभी ग्रुप में लागू हैं।',
  onlyHere: 'सिर्फ़ इस ग्रुप में',
  ruleKinds: {
    phone_number: 'फ़ोन नंबर',
    link: 'लिंक',
    custom_phrase: 'रोके जाने वाले शब्द',
    ai_intent: 'धोखे जैसी पोस्ट',
  },
  whatHappens: 'ऐसी पोस्ट का क्या हो',
  actions: {
    hold: { label: 'रोकें', hint: 'आपकी मंज़ूरी तक किसी को नहीं दिखेगी' },
    warn: { label: 'चेतावनी दें', hint: 'लिखने वाले से दोबारा देखने को कहा जाएगा' },
    off: { label: 'बंद', hint: 'बाकी पोस्ट की तरह चली जाएगी' },
  },
  phrases: 'रोके जाने वाले शब्द',
  phrasesNew: 'नया शब्द',
  phrasesPlaceholder: 'एक या कुछ शब्द',
  phrasesAdd: 'जोड़ें',
  phrasesKnown: 'यह शब्द पहले से जुड़ा है।',
  phrasesRemove: (phrase) => `“${phrase}” को रोकना बंद करें`,
};
