import type { ratePage as en } from '../en/ratePage';
import type { HindiOf } from '../HindiOf';

export const ratePage: HindiOf<typeof en> = {
  verdicts: ['स्टार चुनें', 'मेरे लिए नहीं', 'और बेहतर हो सकता है', 'अच्छा', 'बहुत अच्छा', 'शानदार'],
  note: 'दो शब्द, जिन्हें कोई भी पढ़ सकता है (चाहें तो)',
  noteHint: (teacher) => `${teacher} क्या वैसा ही रखें, क्या बदलें?`,
  showName: 'साथ में मेरा नाम दिखाएँ',
  showNameMeta: (teacher) => `${teacher} और टीम को आपका नाम दिख सकता है।`,
  starsNeeded: 'पहले स्टार चुनें।',
  send: 'रेटिंग भेजें',
  change: 'बदलाव सेव करें',
  thanks: 'रेटिंग के लिए शुक्रिया',
  eventPurpose: 'आपकी रेटिंग से होस्ट को अगली बार के लिए मदद मिलती है।',
  eventCannot: 'इवेंट ख़त्म होने के बाद मेहमान उसे रेटिंग दे सकते हैं।',
  coursePurpose: 'आपकी रेटिंग से दूसरों को चुनने में और टीचर को सुधारने में मदद मिलती है।',
  courseCannot: 'कोर्स लेकर एक लेसन पूरा करने के बाद आप इसे रेटिंग दे सकते हैं।',
};
