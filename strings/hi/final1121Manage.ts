import type { final1121Manage as en } from '../en/final1121Manage';
import type { HindiOf } from '../HindiOf';

export const final1121Manage: HindiOf<typeof en> = {
  title: 'मैनेज',
  paying: (count) => `${count} पेड मेंबर`,
  sections: {
    sell: 'बेचें',
    community: 'कम्युनिटी',
    content: 'कंटेंट',
    money: 'पैसे',
    grow: 'बढ़ाएँ',
    insights: 'इनसाइट',
    settings: 'सेटिंग',
  },
};
