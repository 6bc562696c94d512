import { eventStates } from './eventStates';

export const events = {
  state: { ...eventStates },
  hostEventOne: 'hosts this event',
  ask: (name: string) => `Ask ${name}`,
};
