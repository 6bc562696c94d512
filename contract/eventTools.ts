import type { EventAttendee } from './event';
import type { Keyed } from './keyed';

export interface CheckInResult {
  attendee: EventAttendee;
  /** Off when the ticket was in already. */
  checkedInNow: boolean;
}

export interface EventRefundRequest {
  id: string;
  ticketId: string;
  name: string;
  avatarKey: string | null;
  tierName: string;
  /** What the guest has paid so far. */
  amountPaise: number;
  askedAt: string;
  /** Whoever asked may have come all the same. */
  checkedInAt: string | null;
  status: 'open' | 'refunded' | 'refused';
  /** What the hosts wrote with their decision. */
  note: string | null;
}

export interface RefundDecision {
  outcome: 'refund' | 'refuse';
  note?: string;
}

export type RoomGuest = Pick<EventAttendee, 'ticketId' | 'displayName' | 'alias' | 'avatarKey' | 'tierName'>;

export interface RoomBody {
  name: string;
  /** In the hosts' own words, such as "Twin share". */
  kind: string | null;
  beds: number;
  note: string | null;
  /** Of a trip that sleeps in several places. */
  stop: string | null;
  /** Days, as "2026-03-09"; only with a stop. */
  firstNight: string | null;
  lastNight: string | null;
}

export interface EventRoom extends RoomBody {
  id: string;
  guests: RoomGuest[];
}

export interface EventRooms {
  rooms: EventRoom[];
}

export interface EventToolEndpoints {
  '/v1/communities/{communityId}/events/{eventId}/check-in': {
    post: { body: { code: string } & Keyed; answer: CheckInResult };
  };
  /** The wrong guest was checked in. */
  '/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/check-in': {
    delete: { answer: { ticketId: string } };
  };
  /** The seat goes to the next who waits. */
  '/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/refund': {
    post: { body: { reason: string }; answer: { ticketId: string } };
  };
  /** Without a ticket: all who are late. */
  '/v1/communities/{communityId}/events/{eventId}/remind-late': {
    post: { body: { ticketId?: string } & Keyed; answer: { reminded: number; ticketIds: string[] } };
  };
  '/v1/communities/{communityId}/events/{eventId}/refund-requests': {
    get: { answer: { requests: EventRefundRequest[] } };
  };
  '/v1/communities/{communityId}/events/{eventId}/refund-requests/{requestId}/decide': {
    post: { body: RefundDecision; answer: EventRefundRequest };
  };
  '/v1/communities/{communityId}/events/{eventId}/rooms': {
    get: { answer: EventRooms };
    post: { body: RoomBody; answer: EventRoom };
  };
  '/v1/communities/{communityId}/events/{eventId}/rooms/{roomId}': {
    patch: { body: RoomBody; answer: EventRoom };
    delete: { answer: { id: string } };
  };
  /** A guest has one room at each stop; with null, none there. */
  '/v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/room': {
    post: { body: { roomId: string | null; stop?: string }; answer: EventRooms };
  };
}
