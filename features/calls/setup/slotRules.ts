import type { CallBooking, CallSettings } from '@/contract/bookings';
import type { CreatorPlan } from '@/contract/plans';
import { istDayKey } from '@/core/format/dayKeys';
import { feeBpsFor } from '@/core/format/fees';

export const CALL_MINUTES = [15, 20, 30, 45, 60, 90, 120];
export const BUFFER_MINUTES = [0, 5, 10, 15, 30];
export const NOTICE_HOURS = [1, 3, 6, 12, 24, 48];
export const WEEKDAY_ORDER = [1, 2, 3, 4, 5, 6, 0];
export const CLOCK_PATTERN = /^([01]\d|2[0-3]):[0-5]\d$/;
const WEEK_MS = 604_800_000;
const LEAD_MINUTES = 30;
const DAY_MINUTES = 1440;

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

function minuteOf(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

/** The starts of one day, in minutes after midnight. The gap after the last call need not fit. */
export function startsOn({ startTime, endTime, durationMinutes, bufferMinutes }: CallSettings) {
  const step = durationMinutes + bufferMinutes;
  const starts: number[] = [];
  if (durationMinutes < 1 || step < 1) return starts;
  for (let start = minuteOf(startTime); start + durationMinutes <= minuteOf(endTime); start += step)
    starts.push(start);
  return starts;
}

/** Of today and the six days after it. */
export function openSlotsThisWeek(
  settings: CallSettings,
  now: { weekday: number; minute: number },
  taken = 0,
) {
  const starts = startsOn(settings);
  const today = starts.filter((start) => start >= now.minute + LEAD_MINUTES);
  const all = WEEKDAY_ORDER.filter((day) => settings.weekdays.includes(day)).flatMap((day) =>
    day === now.weekday ? today : starts,
  );
  return Math.max(0, all.length - taken);
}

/** The bookings that take one of those slots: the morning of the eighth day is less than a week away, but not among them. */
export const takenThisWeek = (bookings: readonly Pick<CallBooking, 'status' | 'startsAt'>[], now: number) =>
  bookings.filter(
    ({ status, startsAt }) =>
      status === 'confirmed' &&
      Date.parse(startsAt) >= now + LEAD_MINUTES * 60_000 &&
      istDayKey(startsAt) < istDayKey(now + WEEK_MS),
  ).length;

/** The weekday (Sunday is 0) and the minute of the day, as a clock shows them there. */
export function wallClock(date: Date, timeZone: string) {
  const parts = new Intl.DateTimeFormat('en-US', {
    timeZone,
    weekday: 'short',
    hour: '2-digit',
    minute: '2-digit',
    hourCycle: 'h23',
  }).formatToParts(date);
  const part = (name: string) => parts.find(({ type }) => type === name)?.value ?? '';
  return {
    weekday: Math.max(0, WEEKDAYS.indexOf(part('weekday'))),
    // Some phones write midnight as 24:00.
    minute: minuteOf(`${part('hour')}:${part('minute')}`) % DAY_MINUTES,
  };
}

/** Calls to come that were booked in other hours than these: closing a day calls none of them off. */
export const bookedOutside = (
  bookings: readonly Pick<CallBooking, 'status' | 'startsAt'>[],
  { weekdays, startTime, endTime }: CallSettings,
  now: number,
) =>
  bookings.filter(({ status, startsAt }) => {
    if (status !== 'confirmed' || Date.parse(startsAt) <= now) return false;
    const { weekday, minute } = wallClock(new Date(startsAt), 'Asia/Kolkata');
    return !weekdays.includes(weekday) || minute < minuteOf(startTime) || minute >= minuteOf(endTime);
  }).length;

/** What the creator keeps of one call, in whole rupees. */
export function bookingKeep(pricePaise: number, plan: Pick<CreatorPlan, 'plan' | 'fees'> | undefined) {
  const bps = feeBpsFor(plan, 'booking');
  if (bps === null || pricePaise <= 0) return null;
  return { percent: bps / 100, keepPaise: Math.round((pricePaise * (10_000 - bps)) / 1_000_000) * 100 };
}
