import type { examGoal as en } from '../en/examGoal';
import type { HindiOf } from '../HindiOf';

export const examGoal: HindiOf<typeof en> = {
  title: 'परीक्षा का लक्ष्य',
  purpose: 'सदस्यों को कम्युनिटी में सबसे ऊपर दिखेगा कि इस परीक्षा में कितने दिन बचे हैं।',
  date: 'परीक्षा का दिन',
  name: 'परीक्षा',
  namePlaceholder: 'नाम लिखें, या नीचे से चुनें',
  stages: { prelims: 'प्रीलिम्स', mains: 'मेन्स', tier1: 'टियर 1', tier2: 'टियर 2' },
  most: (exam) => `${exam} · ज़्यादातर सदस्य`,
  focus: 'किस पर ज़ोर है (चाहें तो)',
  focusPlaceholder: 'प्रतिशत और अनुपात',
  planStart: 'पढ़ाई की शुरुआत (चाहें तो)',
  planStartHint: 'सदस्य देख सकेंगे कि इस दिन से वे कितना आगे आए हैं।',
  noPlanStart: 'यह दिन हटाएँ',
  needDate: 'परीक्षा का कोई आने वाला दिन चुनें',
  startsTooLate: 'पढ़ाई परीक्षा से पहले शुरू होनी चाहिए',
  save: 'लक्ष्य सेव करें',
  saved: 'लक्ष्य सेव हो गया',
  clear: 'लक्ष्य हटाएँ',
  cleared: 'लक्ष्य हटा दिया गया',
};
