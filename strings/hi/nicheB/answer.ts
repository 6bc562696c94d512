import type { answer as en } from '../../en/nicheB/answer';
import type { HindiOf } from '../../HindiOf';

export const answer: HindiOf<typeof en> = {
  title: 'सवाल का जवाब दें',
  pick: 'कौन इंतज़ार में है',
  dueIn: (hours) => `${hours} ${hours === 1 ? 'घंटा' : 'घंटे'} बाकी`,
  ageYears: (years) => `${years} साल`,
  topics: ['खाना', 'नींद', 'सेहत', 'पढ़ाई', 'व्यवहार', 'खेल', 'स्क्रीन टाइम'],
  yourAnswer: 'आपका जवाब',
  hint: 'इसे सिर्फ़ पूछने वाला पढ़ता है।',
  tags: 'किस बारे में है',
  saveDraft: 'ड्राफ़्ट सेव करें',
  draftSaved: 'ड्राफ़्ट सेव हो गया',
  send: 'जवाब भेजें',
  sent: 'भेज दिया। उन्हें ख़बर मिल गई।',
  tooShort: 'थोड़ा और लिखें।',
  none: 'कोई जवाब का इंतज़ार नहीं कर रहा',
  noneBody: 'पेमेंट होते ही नए सवाल यहाँ दिखेंगे।',
};
