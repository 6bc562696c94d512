import type { dressedEvents as en } from '../../en/nicheA/dressedEvents';
import type { HindiOf } from '../../HindiOf';

export const dressedEvents: HindiOf<typeof en> = {
  seatsLeftOf: (left, seats) => `${seats} में से ${left} ${left === 1 ? 'सीट' : 'सीटें'} बाकी`,
};
