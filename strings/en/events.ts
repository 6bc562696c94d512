import { tiers } from './events/tiers';

export const events = {
  myTickets: 'My tickets',
  soldOut: 'Sold out',
  kinds: { online: 'Online' },
  book: { minutes: (count: number) => `${count} min` },
  tiers,
  share: 'Share',
};
