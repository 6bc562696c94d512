import { lastDayOf } from '@/contract/agreed/indiaDates';

type Locale = 'en' | 'hi';

export const workshopDay = (startsAt: string, locale: Locale) =>
  new Date(startsAt).toLocaleDateString(locale === 'hi' ? 'hi-IN' : 'en-GB', {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
  });

function clock(date: Date) {
  const [hour, minute] = [date.getHours(), date.getMinutes()];
  return `${hour % 12 || 12}${minute ? `:${String(minute).padStart(2, '0')}` : ''} ${hour < 12 ? 'am' : 'pm'}`;
}

/** "Sat 12 Jul, 10 am–1:30 pm" by the phone's clock; the day alone for what ends on a later one. */
export function workshopWhen(startsAt: string, endsAt: string, locale: Locale) {
  const [start, end] = [new Date(startsAt), new Date(endsAt)];
  const day = workshopDay(startsAt, locale);
  const last = new Date(lastDayOf(startsAt, endsAt));
  return start.toDateString() === last.toDateString() ? `${day}, ${clock(start)}–${clock(end)}` : day;
}
