import type { topic as en } from '../../en/feed/topic';
import type { HindiOf } from '../../HindiOf';

export const topic: HindiOf<typeof en> = {
  start: 'विषय शुरू करें',
  startSub: 'आपका मैसेज इसे खोलेगा। दूसरे इसमें पोस्ट कर सकेंगे।',
  name: 'विषय का नाम',
  placeholder: 'वीकेंड राइड',
  use: 'यह नाम रखें',
  all: 'सभी विषय देखें',
  add: 'विषय जोड़ें',
  rename: 'नाम बदलें',
  renameTitle: 'विषय का नाम बदलें',
  save: 'सेव करें',
  remove: 'हटाएँ',
  removeTitle: (name) => `“${name}” हटाएँ?`,
  removeBody: 'जिस पोस्ट से यह शुरू हुआ था, वह अपने कमेंट के साथ हट जाएगी। बाकी सब पोस्ट चैट में “सभी” के नीचे रहेंगी।',
  keep: 'रहने दें',
  empty: 'अभी कोई विषय नहीं',
  emptyStaff: 'विषय से मेंबर चैट छाँट सकते हैं। पहला विषय जोड़ें।',
  emptyMember: 'विषय बनने पर आप उनसे चैट छाँट सकेंगे।',
  purpose: 'विषय से मेंबर चैट छाँट सकते हैं।',
  failed: 'सेव नहीं हुआ। फिर से कोशिश करें।',
};
