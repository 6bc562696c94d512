import type { FileAnswer } from './call';
import type { OrderCheckout } from './orders';

/** A one-to-one call that a creator sells. */
export interface BookingType {
  id: string;
  title: string;
  description: string;
  details: string;
  durationMinutes: number;
  mode: 'audio' | 'video';
  /** Only the team gets it. */
  meetingUrl?: string;
  hasLink: boolean;
  pricePaise: number;
  archived: boolean;
}

/** When calls can be booked, by the clock in India. */
export interface CallSettings {
  /** Sunday is 0. */
  weekdays: number[];
  /** As "09:30". */
  startTime: string;
  endTime: string;
  durationMinutes: number;
  bufferMinutes: number;
  minNoticeHours: number;
}

export interface CallSetup {
  settings: CallSettings;
  types: BookingType[];
}

export interface CallBooking {
  id: string;
  communityId: string;
  status: 'pending' | 'confirmed' | 'completed' | 'cancelled';
  startsAt: string;
  endsAt: string;
  type: Pick<BookingType, 'id' | 'title' | 'mode'>;
  /** The other person; with the membership by which those who may write to members find them. */
  with: { name: string; avatarKey: string | null; membershipId?: string };
  pricePaise: number;
  /** What has gone back of it. */
  refundedPaise?: number;
  /** The code that it was booked with; only for who has booked it. */
  couponCode?: string;
  paidAt: string | null;
  meetingUrl: string | null;
  /** Until then, somebody else may be in the room. Without it, people join from ten minutes before the start. */
  joinFrom?: string;
  /** The next call with this link has begun; only for who had this one. */
  roomTaken?: boolean;
  /** Null for all but the creator. */
  creatorNote: string | null;
  /** What the member told before the call; only there for those who may read it. */
  intakeAnswerId?: string;
  /** An unpaid booking holds its time for a quarter of an hour from here. */
  createdAt: string;
}

export interface BookingSlots {
  /** The days with an open time, in order. */
  days: string[];
  /** The open starts of the day that was asked for. */
  slots: string[];
  settings: CallSettings;
}

/** An empty link takes the link away. */
export type BookingTypeFields = Omit<BookingType, 'id' | 'hasLink' | 'archived'>;
export type BookingTypeChange = Partial<BookingTypeFields & Pick<BookingType, 'archived'>>;

export interface CallWish {
  typeId: string;
  startsAt: string;
  payWith: 'credits' | 'razorpay';
  couponCode?: string;
}

export interface BookedCall {
  booking: CallBooking;
  /** There while the booking is still to be paid. */
  checkout?: OrderCheckout;
}

export interface BookingEndpoints {
  /** What members can book: no archived types. */
  '/v1/communities/{communityId}/bookings': {
    get: { answer: CallSetup };
    /** Asked for a time that I hold already, it answers with that booking. */
    post: { body: CallWish; answer: BookedCall };
  };
  '/v1/communities/{communityId}/bookings/coupon': {
    get: { query: { typeId: string; code: string }; answer: { code: string; discountPaise: number } };
  };
  '/v1/communities/{communityId}/bookings/slots': {
    get: { query: { typeId: string; date: string }; answer: BookingSlots };
  };
  '/v1/communities/{communityId}/bookings/setup': {
    get: { answer: CallSetup };
    put: { body: CallSettings; answer: CallSetup };
  };
  '/v1/communities/{communityId}/bookings/types': { post: { body: BookingTypeFields; answer: BookingType } };
  '/v1/communities/{communityId}/bookings/types/{typeId}': {
    patch: { body: BookingTypeChange; answer: BookingType };
  };
  '/v1/communities/{communityId}/bookings/{bookingId}/cancel': {
    post: { body: { reason?: string }; answer: CallBooking };
  };
  '/v1/communities/{communityId}/bookings/{bookingId}/note': {
    put: { body: { note: string | null }; answer: CallBooking };
  };
  '/v1/communities/{communityId}/bookings/{bookingId}/link': {
    put: { body: { meetingUrl: string | null }; answer: CallBooking };
  };
  '/v1/communities/{communityId}/bookings/list': { get: { answer: { bookings: CallBooking[] } } };
  '/v1/bookings/{bookingId}/calendar.ics': { get: { answer: FileAnswer } };
  '/v1/me/bookings': { get: { answer: { bookings: CallBooking[] } } };
}
