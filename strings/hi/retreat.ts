import type { retreat as en } from '../en/retreat';
import type { HindiOf } from '../HindiOf';

export const retreat: HindiOf<typeof en> = {
  retreats: {
    title: 'रिट्रीट',
  },
  dressedEvents: {
    seatsLeftOf: (left, seats) => `${seats} में से ${left} ${left === 1 ? 'सीट' : 'सीटें'} बाकी`,
  },
  retreatPage: {
    when: (from, to) => `${from} से ${to}`,
    inFull: 'एक बार में पेमेंट',
    deposit: 'कुल, पहले एडवांस',
    room: 'कमरा',
    cancellation: 'रद्द करना',
    allBack: (days) => `${days} दिन पहले तक पूरा पैसा वापस`,
    noneUnder: (days) => (days === 1 ? 'आख़िरी दिन होस्ट तय करेंगे।' : `आख़िरी ${days} दिनों में होस्ट तय करेंगे।`),
  },
  tripTerms: {
    ifYouCancel: 'अगर आप रद्द करें',
    rowMeta: (days) => (days > 0 ? `${days} दिन पहले तक पूरा पैसा वापस` : 'शुरू होने तक पूरा पैसा वापस'),
    rowMetaNone: 'पैसा वापस नहीं होता',
  },
};
