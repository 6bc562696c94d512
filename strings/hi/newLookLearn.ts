import type { newLookLearn as en } from '../en/newLookLearn';
import type { HindiOf } from '../HindiOf';

export const newLookLearn: HindiOf<typeof en> = {
  quiz: { accent: 'जाँच' },
  one: { time: 'समय', call: '1:1 कॉल', booked: 'बुक हो गया' },
  events: {
    purpose: 'अपनी कम्युनिटी के लोगों से मिलें।',
    comingUp: 'आगे क्या है',
    kicker: 'इवेंट',
    ticketWord: 'टिकट',
  },
  cohorts: { soonHead: 'जल्द शुरू' },
  bookings: { planWord: 'प्लान' },
};
