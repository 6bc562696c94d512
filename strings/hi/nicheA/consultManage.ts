import type { consultManage as en } from '../../en/nicheA/consultManage';
import type { HindiOf } from '../../HindiOf';
import { reportsManage } from './reportsManage';
import { consultRates } from './consultRates';

export const consultManage: HindiOf<typeof en> = {
  ...consultRates,
  ...reportsManage,
  waitingLine: (minutes) => `${minutes} मिनट से इंतज़ार में`,
  accept: 'जवाब दें',
  inChatLine: (minutes) => `चैट में · ${minutes} मिनट का बिल`,
  open: 'खोलें',
  leftLine: (time) => `${time} पर रिक्वेस्ट भेजी`,
  leftLineDay: (date, time) => `${date}, ${time} पर रिक्वेस्ट भेजी`,
  reply: 'जवाब लिखें',
  answersOf: (name) => `${name} ने आपको बताया`,
  bornWord: 'जन्म',
  questionWord: 'सवाल',
  noAnswers: 'इस चैट के साथ कोई जवाब नहीं आया।',
  whatShared: (name) => `${name} ने क्या बताया`,
  sharedLogged: 'सिर्फ़ आपके और आपकी टीम के लिए बताया गया।',
};
