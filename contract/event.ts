import type { Address } from './address';
import type { FileAnswer } from './call';
import type { EventPatch, NewEventBody } from './eventWrites';
import type { OrderCheckout } from './orders';

export type EventKind = 'online' | 'meetup' | 'workshop' | 'trip' | 'camp' | 'show';

export type TierState = 'not_started' | 'on_sale' | 'sold_out' | 'ended';

/** Why new tickets come without the kit: the kits have been sent, or they ran out. */
export type KitClosed = 'ship_by' | 'sold_out';

export interface TicketTier {
  id: string;
  name: string;
  description: string | null;
  pricePaise: number;
  /** What applies now, such as an early price. 0 is a price, too. */
  pricePaiseNow: number | null;
  /** Its own cap; with null it draws on the event's seats. */
  seats: number | null;
  sold: number;
  /** Null where neither the tier nor the event has a limit. */
  seatsLeft: number | null;
  salesStartAt: string | null;
  salesEndAt: string | null;
  position: number;
  earlyBird: boolean;
  /** A parcel comes with the ticket. */
  kit: boolean;
  classOnlyPricePaise: number | null;
  kitClosed: KitClosed | null;
  state: TierState;
}

export interface Instalment {
  label: string;
  amountPaise: number;
  dueAt: string;
  paidAt: string | null;
  late: boolean;
}

/** A ticket as its event carries it. */
export interface OwnTicket {
  id: string;
  /** "pending": booked, and the first payment is still due. */
  status: 'pending' | 'confirmed' | 'waitlisted' | 'cancelled' | 'refunded';
  tierId: string;
  tierName: string;
  /** Shown at the door. */
  code: string;
  pricePaise: number;
  instalments: Instalment[];
  nextDue: { amountPaise: number; dueAt: string } | null;
  waitlistPosition: number | null;
  seatNumber: number | null;
  kitNotIncluded: boolean;
  checkedInAt: string | null;
  /** Asked for after the time to cancel for free; the hosts decide. */
  refundAskedAt?: string;
  createdAt: string;
}

export interface EventTicket extends OwnTicket {
  /** What the hosts have given back already, though the ticket stays good. */
  refundedPaise?: number;
  /** Where its kit goes, and until when that can be put right. */
  kit?: { address: Address; until: string };
  event: Event;
}

/** An event of a community, as the person who asks sees it. */
export interface Event {
  id: string;
  communityId: string;
  productId: string | null;
  kind: EventKind;
  status: 'draft' | 'published' | 'cancelled' | 'completed';
  archived: boolean;
  title: string;
  description: string | null;
  /** Also holds a trip's lines "Pickup: ", "Fitness: " and "Carry: ". */
  details: string | null;
  startsAt: string;
  endsAt: string | null;
  location: string | null;
  coverAssetId: string | null;
  /** One line for each day. */
  itinerary: string[];
  included: string[];
  notIncluded: string[];
  needs: string[];
  parentMustStay: boolean;

  delivery: 'link' | 'live' | 'phone';
  /** Only for the team, and for those who hold a ticket. */
  meetingUrl: string | null;
  hasMeetingLink: boolean;
  meetingApp: 'google_meet' | 'zoom' | null;

  /** Null or 0: no limit. */
  seats: number | null;
  seatsLeft: number | null;
  /** What the creator chose; `showSeatsLeft` is what follows from it now. */
  seatsLeftShown: boolean;
  seatsLeftBelow: number | null;
  showSeatsLeft?: boolean;
  waitlistEnabled: boolean;
  waitlistCount: number;
  /** For the team: how many guests ask for their money back, and wait for an answer. */
  refundRequests?: number;

  tiers: TicketTier[];
  /** The highest price of a tier. */
  pricePaise: number;
  fromPricePaise: number;
  currentPricePaise: number;
  earlyBirdActive: boolean;
  /** A draft that only looks free: its prices wait on the creator's phone. It cannot be published so. */
  priceWaits?: boolean;
  /** What holds a seat; with null all is paid at once. */
  depositPaise: number | null;
  instalmentDueAts: string[];
  cancellationDays: number;
  refundUntil: string | null;

  kitIncluded: boolean;
  kitClosed: KitClosed | null;
  /** The product of the shop that is sent as the kit. */
  kitProductId?: string | null;
  kitNote: string | null;
  /** A day, as "2026-03-09". */
  kitShipBy: string | null;

  /** Only for the team, and for those who hold a ticket while it can be watched. */
  recordingUrl: string | null;
  hasRecording: boolean;
  recordingUntil: string | null;
  recordingDays: number | null;
  /** The day by which it will be added. */
  recordingBy: string | null;
  recordingExpired: boolean;

  /** Guests can send questions until so many hours before the start; without it, not at all. */
  questionsCloseHours?: number | null;
  remindMembers: boolean;
  bookedThisWeek: number;
  /** 0 for all but the team. */
  bookedPaise: number;
  /** The chat of those who come. */
  groupId: string | null;
  hostGroupId: string | null;
  /** The live session in which it is held, for the team and those who may watch. */
  callSessionId: string | null;

  canRate: boolean;
  myRating: { stars: number; note?: string | null; showName: boolean } | null;
  myTicket: OwnTicket | null;
}

/** A ticket as the team sees it. */
export interface EventAttendee {
  ticketId: string;
  displayName: string | null;
  alias: string;
  avatarKey: string | null;
  tierName: string;
  seatNumber: number | null;
  status: 'confirmed' | 'pending' | 'waitlisted';
  paymentState: 'paid' | 'late' | 'due';
  paidPaise: number;
  /** Which payment comes next; the deposit is the first. */
  nextPart: number;
  nextDuePaise: number;
  nextDueAt: string | null;
  checkedInAt: string | null;
  code: string;
  waitlistPosition: number | null;
  /** Left out where the event sends no kit. */
  kitAddressGiven?: boolean;
  kitNotIncluded: boolean;
  kitAddress: { city: string; pincode: string } | null;
}

export interface EventDashboardData {
  event: Event;
  attendees: EventAttendee[];
  waitlist: EventAttendee[];
  counts: { confirmed: number; pending: number; waitlisted: number; checkedIn: number };
}

export interface TicketWish {
  /** Left out to join the waiting list, or to pay what is due. */
  tierId?: string;
  couponCode?: string;
  fromPostId?: string;
}

export interface BookingAnswer {
  ticket: OwnTicket;
  /** Null when there is nothing to pay now. */
  checkout: OrderCheckout | null;
}

/** All that a door needs of a ticket, whose id it has. */
export interface Pass {
  id: string;
  /** Null for online events: nobody stands at a door there. */
  code: string | null;
  title: string;
  place: string | null;
  startsAt: string;
  endsAt: string;
  communityId: string;
  communityName: string;
  /** Adds it to the phone's wallet. */
  walletUrl?: string;
}

export interface EventEndpoints {
  /** Who has a ticket gets the checkout of what is due next, never a second ticket. */
  '/v1/communities/{communityId}/events/{eventId}/tickets': {
    post: { query: TicketWish; body: { kitAddress: Address } | undefined; answer: BookingAnswer };
  };
  /** Published and completed ones, by their start. */
  '/v1/communities/{communityId}/events': {
    get: { query: { for?: 'warm' }; answer: { events: Event[] } };
    /** Makes a draft. */
    post: { body: NewEventBody; answer: Event };
  };
  '/v1/communities/{communityId}/events/manage': { get: { answer: { events: Event[] } } };
  '/v1/communities/{communityId}/events/{eventId}': {
    get: { answer: Event };
    patch: { body: EventPatch; answer: Event };
  };
  '/v1/communities/{communityId}/events/{eventId}/dashboard': { get: { answer: EventDashboardData } };
  '/v1/events/{eventId}/calendar.ics': { get: { answer: FileAnswer } };
  '/v1/communities/{communityId}/events/{eventId}/rate': {
    post: { body: { stars: number; note: string; showName: boolean }; answer: Event };
  };
  '/v1/communities/{communityId}/events/{eventId}/recording': {
    put: { body: { recordingUrl: string | null }; answer: Event };
  };
  /** Refunds inside the window; after it, asks the hosts. */
  '/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/cancel': {
    post: { answer: EventTicket };
  };
  /** Where the kit of one ticket goes: its guest corrects it for those who send it. */
  '/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/kit-address': {
    get: { answer: { address: Address | null } };
    put: { body: { address: Address }; answer: EventTicket };
  };
  '/v1/me/passes': { get: { answer: { passes: Pass[]; googleWallet?: boolean } } };
  '/v1/me/event-tickets/{ticketId}': { get: { answer: EventTicket } };
  '/v1/me/event-tickets': { get: { answer: { tickets: EventTicket[] } } };
}
