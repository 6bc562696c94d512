import { daysBetween, indiaDate } from '@/contract/agreed/indiaDates';

/** The day of a deadline in India's calendar, and how many days after today it is. */
export function replyDeadline(endsAt: string, now: number) {
  const day = indiaDate(Date.parse(endsAt));
  const date = new Date(day);
  return {
    days: Math.max(0, daysBetween(indiaDate(now), day)),
    weekday: date.getUTCDay(),
    date: date.getUTCDate(),
    month: date.getUTCMonth(),
  };
}

interface ReplyDays {
  tomorrow: string;
  weekdays: readonly string[];
  months: readonly string[];
}

/** Today is not named. */
export function replyDayLabel(
  { days, weekday, date, month }: ReturnType<typeof replyDeadline>,
  words: ReplyDays,
) {
  if (days === 0) return null;
  return days === 1 ? words.tomorrow : `${words.weekdays[weekday]}, ${date} ${words.months[month]}`;
}
