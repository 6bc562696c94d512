import type { events as en } from '../../en/community/events';
import type { HindiOf } from '../../HindiOf';
import { eventStates } from './eventStates';

export const events: HindiOf<typeof en> = {
  state: { ...eventStates },
  hostEventOne: 'इस इवेंट के होस्ट हैं',
  ask: (name) => `${name} से पूछें`,
};
