import { manage } from './events/manage';
import { page } from './events/page';
import { tierForm } from './events/tierForm';
import { tiers } from './events/tiers';
import { ticket } from './events/ticket';

export const events = {
  ...page,
  myTickets: 'My tickets',
  soldOut: 'Sold out',
  kinds: { online: 'Online' },
  booking: {
    join: 'Join',
    addLink: 'Add link',
    status: {
      pending: 'Not paid yet',
      confirmed: 'Confirmed',
      completed: 'Done',
      cancelled: 'Cancelled',
    },
  },
  book: { minutes: (count: number) => `${count} min` },
  tiers: { ...tiers, ...tierForm },
  ticket,
  manage,
  share: 'Share',
};
