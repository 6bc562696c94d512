import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import type { Address } from '@/contract/address';
import type { Event, Instalment, OwnTicket, TicketTier } from '@/contract/event';
import type { ManagedProduct } from '@/contract/market';
import { DAY_MS, later } from '../frame/indiaDays';

export interface StoredTier extends Omit<
  TicketTier,
  'sold' | 'seatsLeft' | 'position' | 'kitClosed' | 'state'
> {
  pricePaiseNow: number;
}

/** Its name is in the language of whoever reads it. */
export type StoredPart = Omit<Instalment, 'label'>;

export interface StoredTicket extends Omit<
  OwnTicket,
  'tierName' | 'nextDue' | 'waitlistPosition' | 'instalments'
> {
  personId: string;
  /** The deposit comes first. */
  instalments: StoredPart[];
  kitAddress: Address | null;
  /** The day by which its kit has gone, where the event has a later one for others. */
  kitSentBy?: string;
  rating: Event['myRating'];
  ratedAt?: string;
  /** Until when the seat is kept without the first payment. */
  payBy?: string;
  /** Until when it could be cancelled for free when it was booked: this holds, whatever becomes of the event. */
  refundUntil?: string;
  /** For how long its guest may watch the recording at least, whatever becomes of the event. */
  recordingDays?: number;
  /** Taken off `pricePaise` already; the first order names it. */
  coupon?: { code: string; discountPaise: number };
  /** What they were waiting for when they were given another ticket. Who doesn't take that one waits on. */
  waitsFor?: Pick<StoredTicket, 'tierId' | 'pricePaise' | 'coupon' | 'kitAddress' | 'kitNotIncluded'>;
  /** The tiers of the seats that were held for them in line. */
  offered?: string[];
  /** A free one, or a place in line, of somebody who is out: once they are back, they have it again, if there is room. */
  comesBack?: boolean;
}

/** What follows from the tickets, the clock and the reader. */
type Derived =
  | 'seatsLeft'
  | 'showSeatsLeft'
  | 'waitlistCount'
  | 'refundRequests'
  | 'tiers'
  | 'pricePaise'
  | 'fromPricePaise'
  | 'currentPricePaise'
  | 'earlyBirdActive'
  | 'refundUntil'
  | 'kitIncluded'
  | 'kitClosed'
  | 'hasMeetingLink'
  | 'callSessionId'
  | 'meetingApp'
  | 'hasRecording'
  | 'recordingUntil'
  | 'recordingExpired'
  | 'bookedThisWeek'
  | 'bookedPaise'
  | 'canRate'
  | 'myRating'
  | 'myTicket';

export interface StoredEvent extends Omit<Event, Derived> {
  endsAt: string;
  tiers: StoredTier[];
  /** In the order of the waiting list: oldest first, but for those who are back in the community. */
  tickets: StoredTicket[];
  /** The shop's own record, so that what is sold or added there counts at once. */
  kit?: ManagedProduct;
  /** So many of them have left the shop's shelf for its guests. */
  kitsTaken?: number;
  /** Its days for watching count from here. */
  recordingAddedAt?: string;
}

export const holdsSeat = ({ status }: StoredTicket) => status === 'confirmed' || status === 'pending';

export const isLiveTicket = (ticket: StoredTicket) => holdsSeat(ticket) || ticket.status === 'waitlisted';

export const hasEnded = ({ endsAt }: StoredEvent) => Date.parse(endsAt) <= Date.now();

/** No part of a price is due after the start. */
export const notAfterStart = ({ startsAt }: StoredEvent, dueAt: string) =>
  dueAt < startsAt ? dueAt : startsAt;

/** People travel there, from wherever it says. */
export const isAway = ({ kind }: StoredEvent) => kind === 'trip' || kind === 'camp';

/** Whoever leads a trip or a camp is there day and night; other events of several days have their hours on each. */
export function hoursOf(event: StoredEvent): Pick<StoredEvent, 'startsAt' | 'endsAt'>[] {
  const { startsAt, endsAt } = event;
  const ms = Date.parse(endsAt) - Date.parse(startsAt);
  if (isAway(event) || ms <= DAY_MS) return [{ startsAt, endsAt }];
  return Array.from({ length: Math.ceil(ms / DAY_MS) }, (_, day) => ({
    startsAt: later(startsAt, day * DAY_MS),
    endsAt: later(startsAt, day * DAY_MS + (ms % DAY_MS || DAY_MS)),
  }));
}

/** Who comes late to an online event still gets in. */
export const bookableUntil = ({ kind, startsAt, endsAt }: StoredEvent) =>
  kind === 'online' ? endsAt : startsAt;

/** Many book at the door: their payment may come when it has begun. */
export const payableUntil = (event: StoredEvent) =>
  event.kind === 'online' ? event.endsAt : later(event.startsAt, CALL_HOLD_MS);
