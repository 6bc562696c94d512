import type { nichePage as en } from '../../en/manageTab/nichePage';
import type { HindiOf } from '../../HindiOf';

export const nichePage: HindiOf<typeof en> = {
  title: 'विषय',
  section: 'सेटिंग',
  purpose: 'जगहें, ग्रुप और आज का कार्ड कम्युनिटी के विषय से तय होते हैं।',
  closestWhy: 'विषय चुनते ही सही जगहें, ग्रुप और कार्ड मिल जाते हैं।',
  yours: 'आपका विषय',
  change: 'बदलें',
  words: (groups) => `शुरुआत के लिए ${groups} ग्रुप`,
  groups: 'ग्रुप',
  groupsHint: 'जो ग्रुप पहले से हैं, वे वैसे ही रहेंगे।',
  price: (group) => `${group} का हर महीने का दाम`,
  perMonth: '/माह',
  free: 'मुफ़्त',
  question: 'नए मेंबर से पूछा जाएगा',
  makes: 'आप बना सकते हैं',
  language: 'ग्रुप के नाम किस भाषा में',
  how: 'आगे क्या होगा',
  steps: {
    topic: { title: 'कम्युनिटी को उसका विषय मिलेगा', meta: 'मेंबर को नई जगहें और कार्ड तुरंत दिखेंगे' },
    groups: { title: 'ग्रुप बन जाएँगे', meta: 'नाम कभी भी बदलें या ग्रुप बंद करें' },
    paid: { title: 'पेड ग्रुप आप चालू करेंगे', meta: 'वे कम्युनिटी के पेज पर आपका इंतज़ार करेंगे' },
    verify: 'पहले अपना वेरिफ़िकेशन करें, फिर इन्हें चालू कर पाएँगे',
  },
  apply: 'ग्रुप के साथ सेट करें',
  applyPlain: 'सिर्फ़ विषय बदलें',
  applied: (topic) => `अब आपका विषय है ${topic}`,
  answersTitle: 'मेंबर ने क्या बताया',
  answersPurpose: 'जुड़ने वाले हर मेंबर से एक सवाल पूछा जाता है।',
  answersHead: 'जवाब',
  answeredOf: (answered, members) => `${members} में से ${answered} ने बताया`,
};
