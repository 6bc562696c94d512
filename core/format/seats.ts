import type { Event } from '@/contract/event';

type Seated = Pick<Event, 'seats' | 'seatsLeft' | 'showSeatsLeft'> & Partial<Pick<Event, 'myTicket'>>;

/** Never true without a limit. */
export const noSeatsLeft = ({ seatsLeft }: Pick<Event, 'seatsLeft'>) => seatsLeft !== null && seatsLeft <= 0;

/** The share of seats that are taken. */
export const filled = ({ seats, seatsLeft }: Seated) =>
  seats ? Math.min(1, Math.max(0, (seats - (seatsLeft ?? seats)) / seats)) : 0;

/** Not to whom the last seat is held for until they pay. */
export const isSoldOut = (event: Seated) =>
  Boolean(event.seats) && noSeatsLeft(event) && event.myTicket?.status !== 'pending';

export const seatsLeftShown = (event?: Pick<Event, 'showSeatsLeft'> | null) => event?.showSeatsLeft !== false;

/** The count for seat words and bars; null where there is no limit, or the creator keeps it back. */
export const seatsLeftToShow = (event: Seated) =>
  event.seats && seatsLeftShown(event) && (isSoldOut(event) || !noSeatsLeft(event)) ? event.seatsLeft : null;
