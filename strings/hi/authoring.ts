import type { authoring as en } from '../en/authoring';
import type { HindiOf } from '../HindiOf';

export const authoring: HindiOf<typeof en> = {
  archive: 'आर्काइव करें',
  moduleTitle: 'मॉड्यूल का नाम',
  addModule: 'मॉड्यूल जोड़ें',
  dripNeedsValue: 'बताएँ कि यह कितने दिन बाद या किस दिन खुलेगा।',
  plans: 'इन प्लान में शामिल',
  plansHint: 'इनके सदस्यों को कोर्स अलग से पैसे दिए बिना मिलेगा।',
  planTakenOut: 'किसी प्लान को हटाने पर कोर्स सिर्फ़ उनके पास रहेगा जो इसे शुरू कर चुके हैं।',
  communities: 'यहाँ दिखाएँ',
  lessonMenu: 'लेसन के विकल्प',
  moduleMenu: 'मॉड्यूल के विकल्प',
  status: { draft: 'ड्राफ़्ट', published: 'पब्लिश हुआ', archived: 'आर्काइव', ended: 'ख़त्म हो गया' },
  needTitle: 'लेसन को एक नाम दें।',
  upload: 'पहले लेसन की फ़ाइल अपलोड करें।',
  preview: 'मुफ़्त झलक',
  updateLesson: 'लेसन बदलें',
  dripMenu: 'मॉड्यूल कब खुलेगा',
  correctMark: 'सही जवाब',
  option: (number) => `विकल्प ${number}`,
  quizPaneBare: 'क्विज़',
  quizNeeds: (number, reason) => `सवाल ${number}: ${reason}`,
  needPrompt: 'सवाल लिखें।',
  needTwoOptions: 'कम से कम दो विकल्प दें।',
  needOther: 'दो विकल्प एक जैसे हैं।',
  needAnswer: 'सही जवाब चुनें।',
};
