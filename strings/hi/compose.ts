import type { compose as en } from '../en/compose';
import type { HindiOf } from '../HindiOf';
import { horoscope } from './compose/horoscope';
import { look } from './compose/look';

export const compose: HindiOf<typeof en> = {
  ...horoscope,
  ...look,
  titles: {
    recipe: 'नई रेसिपी',
    itinerary: 'नया ट्रिप प्लान',
    activity: 'नई एक्टिविटी',
    review: 'नया रिव्यू',
    fix: 'हल पोस्ट करें',
    photo: 'फ़ोटो पोस्ट',
  },
  post: 'पोस्ट करें',
  postIn: 'कहाँ पोस्ट करें',
  noGroup: 'अभी ऐसा कोई ग्रुप नहीं जिसमें आप पोस्ट कर सकें।',
  missing: {
    group: 'पहले ग्रुप चुनें',
    title: 'पहले इसे नाम दें',
    steps: 'कम से कम एक स्टेप लिखें',
    days: 'कम से कम एक दिन लिखें',
    verdicts: 'कम से कम एक टूल का नाम लिखें',
    prompt: 'पहले प्रॉम्प्ट लिखें',
    photo: 'पहले फ़ोटो जोड़ें',
    uploads: 'फ़ोटो अपलोड होने तक रुकें',
    failedUploads: 'एक फ़ोटो अपलोड नहीं हुई। उसे हटाकर फिर से जोड़ें',
  },
  recipeName: 'रेसिपी का नाम',
  recipeNamePh: 'मसाला चाय',
  time: 'समय',
  minutesHint: 'मिनट',
  serves: 'कितने लोग',
  proteinOptional: 'प्रोटीन, ग्राम में (चाहें तो)',
  proteinPh: '12',
  ingredients: (count) => `सामग्री · ${count}`,
  ingredientHelp: 'हर लाइन में एक चीज़, मात्रा पहले: 2 cups पानी। फिर सदस्य कम या ज़्यादा लोगों के लिए बना सकेंगे।',
  steps: (count) => `स्टेप · ${count}`,
  linesFull: (lines, letters) =>
    `यहाँ ${letters} अक्षरों की सिर्फ़ ${lines} लाइनें आती हैं। देख लें कि आख़िरी हिस्सा छूट न गया हो।`,
  stepHelp: 'हर लाइन में एक स्टेप। 10 minutes जैसा समय टाइमर बन जाता है।',
  bestMonths: 'सबसे अच्छे महीने',
  days: (count) => `दिन · ${count}`,
  stopsHelp: 'हर लाइन में एक दिन, पड़ावों के बीच कॉमा। पहुँचना: लेह, शांति स्तूप',
  photosCount: (count) => `${count} फ़ोटो`,
  photosNone: 'अभी कोई फ़ोटो नहीं',
  addPhotos: 'फ़ोटो जोड़ें',
  removePhoto: (place) => `फ़ोटो ${place} हटाएँ`,
  caption: 'कैप्शन',
  captionPh: 'तस्वीर में क्या है?',
  photoWaits: 'आपकी फ़ोटो दूसरों को दिखने से पहले टीम देखती है।',
  shape: {
    ask: 'सब एक साथ पेस्ट किया? पहला वाक्य इसका नाम बन सकता है।',
    split: 'अलग करें',
  },
};
