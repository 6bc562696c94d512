import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import { hasIndianClock } from '@/core/format/inIndia';
import { shortDateTime } from '@/core/format/shortDate';

/** The last day to pay, "1 Jan"; abroad the last moment, as the day ends in India: "1 Jan, 1:29 pm". */
export const payBy = (lastMoment: string, lang: string) =>
  hasIndianClock() ? dayMonth(lastMoment, { locale: lang, ...INDIA }) : shortDateTime(lastMoment);
