import type { manage as en } from '../../en/events/manage';
import type { HindiOf } from '../../HindiOf';

export const manage: HindiOf<typeof en> = {
  seatsTitle: 'सीटें',
  seatsExample: '30',
  waitlist: 'वेटलिस्ट',
  seatsTaken: (taken, seats) => `${seats} में से ${taken}`,
  booked: (taken, seats) => `${seats} में से ${taken} ${taken === 1 ? 'सीट' : 'सीटें'} बुक`,
  awaitingDeposit: 'पेमेंट बाकी',
  paidFull: 'पेमेंट पूरा',
  instLate: (part) => `किस्त ${part} में देर`,
  instDue: (part, day) => `किस्त ${part} की तारीख़ ${day}`,
  checkedInWord: 'चेक-इन हुआ',
  notYet: 'अभी नहीं आए',
  status: {
    cancelled: 'रद्द',
    sold_out: 'सीटें भर गईं',
  },
};
