import { manage } from './events/manage';
import { page } from './events/page';
import type { events as en } from '../en/events';
import type { HindiOf } from '../HindiOf';
import { tierForm } from './events/tierForm';
import { tiers } from './events/tiers';
import { ticket } from './events/ticket';

export const events: HindiOf<typeof en> = {
  ...page,
  myTickets: 'मेरे टिकट',
  soldOut: 'सीटें भर गईं',
  kinds: { online: 'ऑनलाइन' },
  booking: {
    join: 'जुड़ें',
    addLink: 'लिंक जोड़ें',
    status: {
      pending: 'पेमेंट बाकी',
      confirmed: 'पक्की',
      completed: 'हो गई',
      cancelled: 'रद्द',
    },
  },
  book: { minutes: (count) => `${count} मिनट` },
  tiers: { ...tiers, ...tierForm },
  ticket,
  manage,
  share: 'शेयर करें',
};
