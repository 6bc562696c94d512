import type { planGroups as en } from '../../en/manageTab/planGroups';
import type { HindiOf } from '../../HindiOf';

export const planGroups: HindiOf<typeof en> = {
  title: 'दूसरी जगह बिकने वाले प्लान',
  purpose: 'चुनें कि इनमें से कौन-सा प्लान यहाँ कौन-से ग्रुप और कोर्स खोलता है।',
  channel: (creator) => `यहाँ सिर्फ़ ${creator || 'क्रिएटर'} और टीम पोस्ट करते हैं`,
  paid: (price) => `मेंबर ${price} देते हैं`,
  paidBare: 'मेंबर इसके पैसे देते हैं',
  ask: 'मेंबर पूछकर जुड़ते हैं',
  chats: 'सभी मेंबर यहाँ बात करते हैं',
  needsPlan: 'पेड',
  askTag: 'पूछकर',
  open: 'सबके लिए',
  newPlan: 'नया प्लान',
  planId: 'दूसरे ऐप में प्लान की ID',
  notSaved: 'बिना ID वाला प्लान सेव नहीं होता।',
  label: 'नाम, आपके और आपकी टीम के लिए',
  groups: 'ये ग्रुप खुलेंगे',
  courses: 'ये कोर्स खुलेंगे',
  add: 'प्लान जोड़ें',
  remove: 'यह प्लान हटाएँ',
  twice: 'यह प्लान लिस्ट में पहले से है।',
  grace: (days) => `पेमेंट छूटने के बाद ${days} दिन तक सब खुला रहता है।`,
  save: 'सेव करें',
  saved: 'सेव हो गया। यह वहाँ पेमेंट करने वाले सभी लोगों पर लागू है।',
};
