import type { ticketParts as en } from '../../en/community/ticketParts';
import type { HindiOf } from '../../HindiOf';

export const ticketParts: HindiOf<typeof en> = {
  showTicket: 'टिकट दिखाएँ',
  part: (label, amount) => `${label} · ${amount}`,
  partDeposit: 'एडवांस',
  partSecond: 'दूसरी किस्त',
  partThird: 'अगली किस्त',
  partLast: 'आख़िरी किस्त',
  paidOnDate: (date, note) => `${date} को दिया${note ? ` · ${note}` : ''}`,
  wasDue: (day, days) => `${day} को देना था · ${days} दिन की देरी`,
  dueIn: (day, days) => `${day} को देना है · ${days} दिन बाकी`,
  dueOn: (day) => `${day} को देना है`,
  dueNow: 'अभी देना है',
};
