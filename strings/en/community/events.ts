import { ticketParts } from './ticketParts';
import { eventStates } from './eventStates';

export const events = {
  trips: 'Trips',
  state: { ...eventStates, ...ticketParts },
  hostEventOne: 'hosts this event',
  ask: (name: string) => `Ask ${name}`,
};
