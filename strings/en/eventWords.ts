import { ticketParts } from './community/ticketParts';
import { eventStates } from './community/eventStates';

export const eventWords = {
  trips: 'Trips',
  state: { ...eventStates, ...ticketParts },
  hostEventOne: 'hosts this event',
  ask: (name: string) => `Ask ${name}`,
};
