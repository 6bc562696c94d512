import type { retreatPage as en } from '../../en/nicheA/retreatPage';
import type { HindiOf } from '../../HindiOf';

export const retreatPage: HindiOf<typeof en> = {
  when: (from, to) => `${from} से ${to}`,
  inFull: 'एक बार में पेमेंट',
  deposit: 'कुल, पहले एडवांस',
  room: 'कमरा',
  cancellation: 'रद्द करना',
  allBack: (days) => `${days} दिन पहले तक पूरा पैसा वापस`,
  noneUnder: (days) => (days === 1 ? 'आख़िरी दिन होस्ट तय करेंगे।' : `आख़िरी ${days} दिनों में होस्ट तय करेंगे।`),
};
