import type { FileAnswer } from './call';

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
  /** The other person. */
  with: { name: string; avatarKey: string | null };
  pricePaise: number;
  paidAt: string | null;
  meetingUrl: string | null;
  /** Null for all but the team. */
  creatorNote: string | null;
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

export interface BookingEndpoints {
  /** What members can book: no archived types. */
  '/v1/communities/{communityId}/bookings': { get: { answer: CallSetup } };
  '/v1/communities/{communityId}/bookings/slots': {
    get: { query: { typeId: string; date: string }; answer: BookingSlots };
  };
  '/v1/communities/{communityId}/bookings/setup': { get: { answer: CallSetup } };
  '/v1/communities/{communityId}/bookings/list': { get: { answer: { bookings: CallBooking[] } } };
  '/v1/bookings/{bookingId}/calendar.ics': { get: { answer: FileAnswer } };
  '/v1/me/bookings': { get: { answer: { bookings: CallBooking[] } } };
}
