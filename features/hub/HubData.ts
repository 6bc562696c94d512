import type { BookingType, CallBooking } from '@/contract/bookings';
import type { Challenge } from '@/contract/challenge';
import type { Course } from '@/contract/courses';
import type { Event, EventTicket } from '@/contract/event';
import type { ManagedProduct, MarketProduct } from '@/contract/market';

/** The five places that every community has. */
export type MainPlace = 'learn' | 'shop' | 'one' | 'events' | 'challenges';

/** What a community offers, as one person sees it. A list that has not come is empty. */
export interface HubData {
  loading: boolean;
  /** What is shown is being read again. */
  refreshing: boolean;
  creator: boolean;
  courseCount: number;
  catalogue: Course[];
  /** Those of the catalogue that the person has. */
  mine: Course[];
  /** The creator's, drafts too. */
  ownCourses: Course[];
  /** The creator's, drafts too. */
  products: (MarketProduct & Partial<Pick<ManagedProduct, 'status' | 'priceWaits'>>)[];
  /** Booked, and still to come. */
  calls: CallBooking[];
  callTypes: BookingType[];
  canBook: boolean;
  /** The next one first. */
  upcoming: Event[];
  myTickets: EventTicket[];
  /** The latest first. */
  past: Event[];
  eventsFailed: boolean;
  challenges: Challenge[];
  /** Published and not over: those under way first. */
  running: Challenge[];
  /** Under way today. */
  live: Challenge[];
  /** Why a place has no list. */
  failures: Record<MainPlace, Error | null>;
  /** Reads everything again. */
  retry: () => void;
}
