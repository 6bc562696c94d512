import { ticketParts } from './community/ticketParts';
import type { eventWords as en } from '../en/eventWords';
import type { HindiOf } from '../HindiOf';
import { eventStates } from './community/eventStates';

export const eventWords: HindiOf<typeof en> = {
  trips: 'ट्रिप',
  state: { ...eventStates, ...ticketParts },
  hostEventOne: 'इस इवेंट के होस्ट हैं',
  ask: (name) => `${name} से पूछें`,
};
