import { weekday } from '@/core/format/dates/dayWords';
import { shortDate } from '@/core/format/shortDate';

const dayOf = (date: Date) => `${weekday(date)} ${date.getDate()}`;
const monthOf = (iso: string) => shortDate(iso).split(' ')[1] ?? '';

/** "Fri 9 – Sun 11 Jul", or "Wed 30 Jul – Sat 2 Aug". */
export function dayRange(startsAt: string, endsAt: string) {
  const [start, end] = [new Date(startsAt), new Date(endsAt)];
  const from = start.getMonth() === end.getMonth() ? dayOf(start) : `${dayOf(start)} ${monthOf(startsAt)}`;
  return `${from} – ${dayOf(end)} ${monthOf(endsAt)}`.trim();
}
