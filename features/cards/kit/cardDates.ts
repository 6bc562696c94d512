import type { BatchSchedule } from '@/contract/batches';
import { dateParts, ENGLISH, weekday } from '@/core/format/dates/dayWords';
import type { Moment } from '@/core/format/shortDate';

const DAY_MS = 86_400_000;

// Cards write their dates in English in every language, and in the phone's own zone.
export const weekdayOf = (moment: Moment) => weekday(moment, ENGLISH);
export const monthOf = (moment: Moment) => dateParts(moment, { month: 'short' }, ENGLISH);

/** "5 pm", "5:30 pm". Phones write the clock in different ways, so it is put together here. */
export function clockLabel(time: Moment) {
  const date = new Date(time);
  const hour = date.getHours();
  const minutes = date.getMinutes() ? `:${String(date.getMinutes()).padStart(2, '0')}` : '';
  return `${hour % 12 || 12}${minutes} ${hour < 12 ? 'am' : 'pm'}`;
}

export const slotLabel = (time: Moment) => `${weekdayOf(time)} ${clockLabel(time)}`;

const WEEK: BatchSchedule['days'] = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

/** "Tue, Thu 6 pm": the days and the hour as they are kept, in India's time. */
export function scheduleWords({ days, time }: BatchSchedule) {
  const [hours, minutes] = time.split(':').map(Number);
  // That year began on a Monday.
  const moment = (day: number) => new Date(2024, 0, day, hours, minutes).getTime();
  const names = WEEK.flatMap((day, at) => (days.includes(day) ? weekdayOf(moment(at + 1)) : []));
  return `${names.join(', ')} ${clockLabel(moment(1))}`;
}

function dayNumber(moment: Moment) {
  const date = new Date(moment);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;
}

/** Calendar days, the first and the last included. */
export const stayDays = (startsAt: Moment, endsAt?: Moment | null) =>
  endsAt ? Math.max(1, dayNumber(endsAt) - dayNumber(startsAt) + 1) : 1;

/** "14", "14–16", or "30–2 FEB" into another month. */
export function dayRange(startsAt: Moment, endsAt?: Moment | null) {
  const start = new Date(startsAt);
  if (!endsAt || dayNumber(endsAt) === dayNumber(startsAt)) return String(start.getDate());
  const end = new Date(endsAt);
  const days = `${start.getDate()}–${end.getDate()}`;
  return start.getMonth() === end.getMonth() ? days : `${days} ${monthOf(endsAt).toUpperCase()}`;
}
