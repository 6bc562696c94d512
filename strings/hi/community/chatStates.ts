import type { chatStates as en } from '../../en/community/chatStates';
import type { HindiOf } from '../../HindiOf';

export const chatStates: HindiOf<typeof en> = {
  mineTitle: 'आपका मैसेज',
  copy: 'कॉपी करें',
  delete: 'हटाएँ',
  deleteEveryone: 'सबके लिए हटाएँ',
  deleteEveryoneMeta: (name) => (name ? `${name} को भी नहीं दिखेगा` : 'किसी को नहीं दिखेगा'),
  keepIt: 'रहने दें',
  replyTitle: 'अपना जवाब हटाएँ?',
  replyBody: (name) => `यह ${name} की चैट से भी हट जाएगा।`,
  notSentLine: 'नहीं गया',
  notSentTitle: 'यह मैसेज नहीं गया',
  notSentSub: (name) => (name ? `${name} तक अभी नहीं पहुँचा।` : 'अभी किसी तक नहीं पहुँचा।'),
  sendAgain: 'फिर से भेजें',
  cancel: 'रहने दें',
  writeFirst: 'पहला मैसेज लिखें',
  savedMeta: 'जो जवाब आप अक्सर देते हैं',
  refundQuestion: 'क्रेडिट वापस करें',
  seeMember: 'मेंबर देखें',
  seeMemberMeta: 'कब जुड़े, और उनका रिकॉर्ड',
};
