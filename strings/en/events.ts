import { page } from './events/page';
import { tierForm } from './events/tierForm';
import { tiers } from './events/tiers';
import { ticket } from './events/ticket';

export const events = {
  ...page,
  myTickets: 'My tickets',
  soldOut: 'Sold out',
  kinds: { online: 'Online' },
  book: { minutes: (count: number) => `${count} min` },
  tiers: { ...tiers, ...tierForm },
  ticket,
  share: 'Share',
};
