import { dateParts } from '@/core/format/dates/dayWords';

const dayOf = (date: Date) =>
  dateParts(date, { weekday: 'short', day: 'numeric', month: 'short' }).replace(',', '');

/** "Fri 20" and "Fri 27 Nov": within one month, the month is said once. */
export function stayDays(startsAt: string, endsAt: string): [start: string, end: string] {
  const [start, end] = [new Date(startsAt), new Date(endsAt)];
  const oneMonth = start.getMonth() === end.getMonth() && start.getFullYear() === end.getFullYear();
  return [oneMonth ? dayOf(start).split(' ').slice(0, 2).join(' ') : dayOf(start), dayOf(end)];
}
