import type { poll as en } from '../../en/feed/poll';
import { openAgain } from './writing';
import type { HindiOf } from '../../HindiOf';

export const poll: HindiOf<typeof en> = {
  question: 'सवाल',
  questionPlaceholder: 'आप क्या पूछना चाहते हैं?',
  option: (position) => `जवाब ${position}`,
  addOption: 'एक जवाब जोड़ें',
  removeOption: (position) => `जवाब ${position} हटाएँ`,
  anonymous: 'किसने वोट दिया, छिपाएँ',
  anonymousHint: 'नाम किसी को नहीं दिखेंगे, आपको भी नहीं',
  multiple: 'एक से ज़्यादा जवाब',
  multipleHint: 'लोग जितने चाहें चुन सकते हैं',
  quiz: 'इसे क्विज़ बनाएँ',
  quizHint: 'पहला जवाब सही वाला है। हम क्रम बदल देंगे।',
  closes: 'कब बंद हो',
  closesNever: 'खुला रहे',
  closesIn: (hours) => (hours < 48 ? `${hours} घंटे में` : `${Math.round(hours / 24)} दिन में`),
  send: 'पोल पोस्ट करें',
  needQuestion: 'सवाल लिखें।',
  needAnswers: 'कम से कम दो जवाब जोड़ें।',
  sameAnswer: 'यह जवाब पहले से है।',
  notPosted: 'आपका पोल पोस्ट नहीं हुआ। आपका लिखा सेव है।',
  openAgain,
};
