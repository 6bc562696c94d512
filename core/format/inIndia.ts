import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Strings } from '@/strings/Strings';

import { indiaClock } from './indiaClock';
import { type Moment, shortDate, shortDateTime } from './shortDate';

const INDIA_OFFSET = -330;

export const hasIndianClock = () => new Date().getTimezoneOffset() === INDIA_OFFSET;

/** The zone of this phone's clock. Some browsers call India's by its old name. */
export const zoneHere = () =>
  hasIndianClock() ? 'Asia/Kolkata' : Intl.DateTimeFormat().resolvedOptions().timeZone;

/** An hour of India's clock says so where the phone has another one. */
export const inIndia = (hour: string, { common }: Pick<Strings, 'common'>) =>
  hour && !hasIndianClock() ? `${hour} · ${common.indiaTime}` : hour;

/** "13 Jan" of India's calendar, for what begins there at midnight. */
export const shortDateInIndia = (moment: Moment) => shortDate(indiaDate(new Date(moment).getTime()));

/** "13 Jan, 6:30 am" of India's calendar and clock, which says so abroad. */
export const shortDateTimeInIndia = (iso: string, strings: Pick<Strings, 'common'>) =>
  inIndia(`${shortDate(indiaDate(Date.parse(iso)))}, ${indiaClock(iso)}`, strings);

/** "13 Jan" of what lasts until the end of that day in India; all else has its hour, or people come in the evening, when it is over. */
export function shortUntil(end: string) {
  const at = Date.parse(end);
  const isWholeDay = hasIndianClock() && indiaDate(at) !== indiaDate(at + 60_000);
  return isWholeDay ? shortDate(end) : shortDateTime(end);
}
