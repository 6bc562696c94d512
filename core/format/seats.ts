import type { Event } from '@/contract/event';

type Seated = Pick<Event, 'seats' | 'seatsLeft' | 'showSeatsLeft'> & Partial<Pick<Event, 'myTicket'>>;

/** Never true without a limit. */
export const noSeatsLeft = ({ seatsLeft }: Pick<Event, 'seatsLeft'>) => seatsLeft !== null && seatsLeft <= 0;

/**
 * Of the seats that a host has left, those that can be booked. Tickets have limits of their own, and what is over for one
 * of them is left to nobody.
 */
export function bookableSeats({ seatsLeft, tiers }: Pick<Event, 'seatsLeft' | 'tiers'>) {
  const free = seatsLeft ?? 0;
  const open = tiers.filter(({ state }) => state !== 'ended');
  return open.length > 0
    ? Math.min(
        free,
        open.reduce((sum, tier) => sum + (tier.seatsLeft ?? free), 0),
      )
    : free;
}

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
