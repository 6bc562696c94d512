import { ticketParts } from './ticketParts';
import type { events as en } from '../../en/community/events';
import type { HindiOf } from '../../HindiOf';
import { eventStates } from './eventStates';

export const events: HindiOf<typeof en> = {
  trips: 'ट्रिप',
  state: { ...eventStates, ...ticketParts },
  hostEventOne: 'इस इवेंट के होस्ट हैं',
  ask: (name) => `${name} से पूछें`,
};
