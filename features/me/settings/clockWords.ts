import { platformTime } from '@/core/clock/platformTime';
import { dateParts, ENGLISH, weekday } from '@/core/format/dates/dayWords';

interface Call {
  status: string;
  startsAt: string;
}

/** On how many devices one person's courses play. */
export const COURSE_DEVICES = 2;

export const deviceKind = (platform: string) => (platform === 'web' ? 'browser' : 'phone');

/** "7:05 am" for "07:05" */
export function clockWords(time: string) {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return `${hour % 12 || 12}:${String(minute).padStart(2, '0')} ${hour < 12 ? 'am' : 'pm'}`;
}

const isSameDay = (a: Date, b: Date) => a.toDateString() === b.toDateString();

/** The clock of something today; what happens on another day is told by `otherwise`. */
export function alertClock(instant: string, otherwise: string, now = new Date(platformTime())) {
  const at = new Date(instant);
  return isSameDay(at, now) ? clockWords(`${at.getHours()}:${at.getMinutes()}`) : otherwise;
}

/** The next confirmed call that still begins today. */
export const nextCallToday = <C extends Call>(
  calls: readonly C[] | null | undefined,
  now = new Date(platformTime()),
) =>
  (calls ?? [])
    .filter(({ status, startsAt }) => {
      const at = new Date(startsAt);
      return status === 'confirmed' && at > now && isSameDay(at, now);
    })
    .toSorted((a, b) => (a.startsAt < b.startsAt ? -1 : 1))[0];

export const comingTime = (instant: string) =>
  new Date(instant)
    .toLocaleTimeString('en-IN', { hour: 'numeric', minute: '2-digit', hour12: true })
    .toLowerCase();

const SIX_DAYS_MS = 518_400_000;

/** "Mon 9:05 pm" within six days, "12 Mar 9:05 pm" later. */
export function comingWhen(instant: string, now = platformTime()) {
  const at = new Date(instant);
  const day =
    at.getTime() - now < SIX_DAYS_MS
      ? weekday(at, ENGLISH)
      : dateParts(at, { day: 'numeric', month: 'short' }, ENGLISH);
  return `${day} ${comingTime(instant)}`;
}
