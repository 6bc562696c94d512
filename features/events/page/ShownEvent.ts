import type { Event } from '@/contract/event';

import type { Booking } from '../booking/useBooking';
import type { Look } from '../finish/useLook';

/** What every view of an event's route draws from. */
export interface ShownEvent {
  event: Event;
  look: Look;
  booking: Booking;
  now: number;
  onBack: () => void;
  onShare?: () => void;
}
