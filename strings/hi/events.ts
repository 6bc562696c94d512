import { page } from './events/page';
import type { events as en } from '../en/events';
import type { HindiOf } from '../HindiOf';
import { tierForm } from './events/tierForm';
import { tiers } from './events/tiers';
import { ticket } from './events/ticket';

export const events: HindiOf<typeof en> = {
  ...page,
  myTickets: 'मेरे टिकट',
  soldOut: 'सब टिकट बिक गए',
  kinds: { online: 'ऑनलाइन' },
  book: { minutes: (count) => `${count} मिनट` },
  tiers: { ...tiers, ...tierForm },
  ticket,
  share: 'शेयर करें',
};
