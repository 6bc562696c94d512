import { platformTime } from '@/core/clock/platformTime';
import { dayMonth, weekdayDay } from '@/core/format/dates/dayWords';
import { timeOf } from '@/core/format/shortDate';
import { displayClock } from '@/core/locale/displayClock';

// Times of consults are those of this device.

const two = (value: number) => String(value).padStart(2, '0');

/** How long someone has waited: "0:07", "12:30", "1:02:03". */
export function clock(seconds: number) {
  const whole = Math.max(0, Math.floor(seconds));
  const minutes = Math.floor(whole / 60);
  return minutes < 60
    ? `${minutes}:${two(whole % 60)}`
    : `${Math.floor(minutes / 60)}:${two(minutes % 60)}:${two(whole % 60)}`;
}

export function freeWords(seconds: number) {
  if (seconds <= 0) return null;
  return seconds % 60 === 0 ? `${seconds / 60} min` : `${seconds} s`;
}

export function freeLong(seconds: number) {
  if (seconds <= 0) return null;
  if (seconds === 60) return '1 minute';
  return seconds % 60 === 0 ? `${seconds / 60} minutes` : `${seconds} seconds`;
}

/** "42m", "1h 5m" */
export function talkShort(seconds: number) {
  const minutes = Math.floor(Math.max(0, seconds) / 60);
  return minutes < 60 ? `${minutes}m` : `${Math.floor(minutes / 60)}h ${minutes % 60}m`;
}

/** "7:05" */
export function clockOf(iso: string) {
  const time = new Date(iso);
  return `${time.getHours() % 12 || 12}:${two(time.getMinutes())}`;
}

/** "9 Mar" */
export const dateOf = (iso: string) => dayMonth(iso);

/** "Mon 9 Mar" */
export const dayOf = (iso: string) => weekdayDay(iso);

/** "Mon 9 Mar, 7:05 pm" */
export const dayTime = (iso: string) => `${dayOf(iso)}, ${timeOf(iso)}`;

/** "Mon 9 Mar, 7:05–7:25 pm" */
export function daySpan(start: string, end: string) {
  // Hindi says the part of the day first: "रात 7:05–7:25".
  const [from, to] = displayClock() ? [timeOf(start), clockOf(end)] : [clockOf(start), timeOf(end)];
  return `${dayOf(start)}, ${from}–${to}`;
}

export const callWhenIn = dayTime;

/** A whole hour goes without its minutes: "Mon 9 Mar, 7 pm". */
export const callWhen = (iso: string) => dayTime(iso).replace(':00 ', ' ');

export function inMonth(iso: string, which: 'all' | 'this' | 'last', now: Date | number = platformTime()) {
  const monthOf = (time: Date) => time.getFullYear() * 12 + time.getMonth();
  return which === 'all' || monthOf(new Date(now)) - monthOf(new Date(iso)) === (which === 'this' ? 0 : 1);
}
