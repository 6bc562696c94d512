import { joinsFrom } from '@/contract/agreed/joinsFrom';
import { CALL_LATE_MS } from '@/contract/agreed/waits';
import type { BookingType, CallBooking } from '@/contract/bookings';
import { platformTime } from '@/core/clock/platformTime';
import { byText } from '@/core/format/byText';

export const isComing = ({ status, endsAt }: CallBooking, now: number) =>
  status === 'confirmed' && Date.parse(endsAt) > now;

/** Both sides can join, from shortly before its start until its end. */
export const isLive = (booking: CallBooking, now: number) =>
  isComing(booking, now) && !!booking.meetingUrl && joinsFrom(booking) <= now;

/** Calls take longer than planned, and people are late: they go on for half an hour more. */
export const mayStillBeHeld = ({ status, endsAt }: CallBooking, now: number) =>
  (status === 'confirmed' || status === 'completed') && now < Date.parse(endsAt) + CALL_LATE_MS;

/** Who lost the line can still come back, unless the next one is there by now. */
export const mayRunOn = (booking: CallBooking, now: number) =>
  !!booking.meetingUrl && !booking.roomTaken && mayStillBeHeld(booking, now);

/** Its time is up, but it may not have ended yet. */
export const runsOver = (booking: CallBooking, now: number) =>
  !isComing(booking, now) && mayRunOn(booking, now);

/** Paid or being paid, and not over. */
export const isAhead = ({ status, endsAt }: CallBooking, now: number) =>
  (status === 'confirmed' || status === 'pending') && Date.parse(endsAt) > now;

/** The creator phones the member. */
export const isPhoneType = ({ mode, hasLink }: BookingType) => mode === 'audio' && !hasLink;
export const isPhoneCall = ({ type, meetingUrl }: CallBooking) => type.mode === 'audio' && !meetingUrl;

export const isShortNotice = (startsAt: string, hours: number, now = platformTime()) =>
  hours > 0 && Date.parse(startsAt) - now < hours * 3_600_000;

/** A credit is a rupee; part of one costs a whole one. */
export const creditsFor = (paise: number) => Math.ceil(paise / 100);

export const soonestFirst = (a: CallBooking, b: CallBooking) => byText(a.startsAt, b.startsAt);
export const latestFirst = (a: CallBooking, b: CallBooking) => soonestFirst(b, a);
