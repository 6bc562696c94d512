import type { comparisons as en } from '../en/comparisons';
import type { HindiOf } from '../HindiOf';
import { comparisons as title } from './market/comparisons';
import { crumb } from './nicheA/crumb';

export const comparisons: HindiOf<typeof en> = {
  title,
  crumb,
  purpose: 'सदस्य आपकी पसंद के पास इन पर वोट करते हैं।',
  none: 'अभी कोई पोल नहीं',
  noneLine: 'सदस्यों से पूछें कि वे कौन-सा प्रोडक्ट चुनेंगे।',
  add: 'नया पोल',
  question: 'सवाल',
  questionExample: 'आप कौन-सा ख़रीदेंगे?',
  option: (number) => `विकल्प ${number}`,
  price: 'दाम',
  addOption: 'विकल्प जोड़ें',
  fromPicks: 'या अपनी पसंद में से लें',
  start: 'पोल शुरू करें',
  needQuestion: 'सवाल लिखें।',
  needOptions: 'कम से कम दो विकल्प दें।',
  badPrice: 'दाम जाँच लें।',
  remove: 'हटाएँ',
  removeOf: (question) => `हटाएँ: ${question}`,
  removeTitle: 'यह पोल हटाएँ?',
  removeLine: 'यह सदस्यों को नहीं दिखेगा, और इसके वोट भी हट जाएँगे।',
  keep: 'रहने दें',
};
