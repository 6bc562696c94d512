import type { authCalm as en } from '../en/authCalm';
import type { HindiOf } from '../HindiOf';

export const authCalm: HindiOf<typeof en> = {
  or: 'या',
  next: 'आगे',
  optional: 'चाहें तो',
  comingSoon: 'जल्द आ रहा है',
  topicsTitle: 'आपको क्या पसंद है?',
  topicsAccent: '',
  topicsLine: 'कुछ चुनें। हम वैसी ही कम्युनिटी दिखाएँगे।',
  topicsNeed: 'कम से कम एक चुनें।',
  getStarted: 'शुरू करें',
  haveAccount: 'मेरा अकाउंट है',
};
