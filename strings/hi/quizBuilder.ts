import type { quizBuilder as en } from '../en/quizBuilder';
import type { HindiOf } from '../HindiOf';

export const quizBuilder: HindiOf<typeof en> = {
  questions: 'सवाल',
  questionOf: (number, count) => `सवाल ${number} / ${count}`,
  untitled: 'नया सवाल',
  unfinished: 'अधूरा है',
  previous: 'पिछला सवाल',
  next: 'अगला सवाल',
  remove: (number) => `सवाल ${number} हटाएँ`,
  addQuestion: 'सवाल जोड़ें',
  kind: 'सवाल का प्रकार',
  kinds: { choice: 'विकल्प वाला', truefalse: 'सही या गलत', assignment: 'असाइनमेंट' },
  prompt: 'सवाल',
  options: 'विकल्प',
  optionsHint: 'सही जवाब के गोले पर टैप करें। ख़ाली विकल्प छोड़ दिए जाएँगे।',
  addOption: 'विकल्प जोड़ें',
  explanation: 'यह सही क्यों है',
  passCount: 'पास होने के लिए',
  passLine: (right, count) => `${count} में से ${right} सही`,
  passRange: '1 से 100 तक का कोई अंक लिखें।',
  lower: 'पास मार्क घटाएँ',
  higher: 'पास मार्क बढ़ाएँ',
  rulesHint: 'पास मार्क और सर्टिफ़िकेट पूरे कोर्स पर, उसके हर क्विज़ पर लागू होते हैं।',
  assignment: {
    title: 'असाइनमेंट जोड़ें?',
    body: 'असाइनमेंट इसी मॉड्यूल में एक अलग लेसन होगा। आपके सवाल यहीं रहेंगे।',
    add: 'असाइनमेंट जोड़ें',
  },
  save: 'क्विज़ सेव करें',
  saved: 'क्विज़ सेव हो गया',
};
