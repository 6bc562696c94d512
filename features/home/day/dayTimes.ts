import type { DayItemPill, DayWords } from './DayItem';

export const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const WEEKDAYS_HI = ['रवि', 'सोम', 'मंगल', 'बुध', 'गुरु', 'शुक्र', 'शनि'];
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

type Time = number | string;

const midnightOf = (time: Time) => new Date(time).setHours(0, 0, 0, 0);

/** By this phone's calendar. Rounded, since a day may have 23 or 25 hours. */
export const daysAway = (time: Time, now: number) =>
  Math.round((midnightOf(time) - midnightOf(now)) / (24 * HOUR_MS));

export const minutesSince = (time: Time, now: number) =>
  Math.max(1, Math.round((now - new Date(time).getTime()) / MINUTE_MS));

export function timeOf(time: Time, hindi = false) {
  const date = new Date(time);
  const [hour, minute] = [date.getHours(), date.getMinutes()];
  const clock = `${hour % 12 || 12}:${String(minute).padStart(2, '0')}`;
  if (!hindi) return `${clock} ${hour < 12 ? 'am' : 'pm'}`;
  const period = hour < 12 ? 'सुबह' : hour < 17 ? 'दोपहर' : 'शाम';
  return `${period} ${minute ? clock : hour % 12 || 12} बजे`;
}

function dayName(time: Time, days: number, hindi: boolean) {
  const date = new Date(time);
  if (days >= 2 && days <= 6) return (hindi ? WEEKDAYS_HI : WEEKDAYS)[date.getDay()]!;
  return `${date.getDate()} ${MONTHS[date.getMonth()]}`;
}

export function dayTime(time: Time, now: number, words: DayWords, hindi = false) {
  const [days, clock] = [daysAway(time, now), timeOf(time, hindi)];
  if (days === 0) return words.todayAt(clock);
  return days === 1 ? words.tomorrowAt(clock) : `${dayName(time, days, hindi)} ${clock}`;
}

export function dayPill(time: Time, now: number, words: DayWords, hindi = false) {
  const days = daysAway(time, now);
  if (days === 0) return words.today(timeOf(time, hindi));
  return days === 1 ? words.tomorrow : dayName(time, days, hindi);
}

interface LeftWords {
  timeUp: string;
  minutesLeft: (count: number) => string;
  hoursLeft: (count: number) => string;
}

/** How long there is until a deadline, and how much that presses. */
export function leftPill(
  deadline: string | null,
  now: number,
  words: LeftWords,
): (DayItemPill & { urgent: boolean }) | null {
  if (!deadline) return null;
  const left = Date.parse(deadline) - now;
  if (left <= 0) return { label: words.timeUp, tone: 'red', urgent: true };
  const minutes = Math.floor(left / MINUTE_MS);
  const label =
    minutes < 60 ? words.minutesLeft(Math.max(1, minutes)) : words.hoursLeft(Math.floor(minutes / 60));
  if (left < 3 * HOUR_MS) return { label, tone: 'orange', urgent: true };
  return { label, tone: left < 12 * HOUR_MS ? 'amber' : 'blue', urgent: false };
}

/** Rounded up, in the largest unit that still says enough. */
export function windowLeft(ms: number, hindi = false) {
  const [min, h, d] = hindi ? ['मिनट', 'घंटे', 'दिन'] : ['min', 'h', 'd'];
  const minutes = Math.max(1, Math.ceil(ms / MINUTE_MS));
  if (minutes < 60) return `${minutes} ${min}`;
  const hours = Math.ceil(minutes / 60);
  return hours < 48 ? `${hours} ${h}` : `${Math.ceil(hours / 24)} ${d}`;
}
