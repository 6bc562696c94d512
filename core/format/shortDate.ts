import { displayClock } from '@/core/locale/displayClock';

/** A time as an ISO text, or in milliseconds. */
export type Moment = string | number;

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** A day without a time ("2026-03-09") is that day wherever the phone is; `new Date` means midnight in London. */
export const dateOf = (moment: Moment | Date) =>
  new Date(typeof moment === 'string' && moment.length === 10 ? `${moment}T00:00` : moment);

/** Some systems write "Sept" where every other month has three letters. */
export const threeLetterMonths = (text: string) => text.replace(/\b([A-Z][a-z]{2})[a-z]+\b/g, '$1');

/** "3 Jan" in this year, "3 Jan 2027" in any other; empty for a text that is no time. */
export function shortDate(moment: Moment): string {
  const date = dateOf(moment);
  if (Number.isNaN(date.getTime())) return '';
  const year = date.getFullYear() === new Date().getFullYear() ? undefined : 'numeric';
  const locale = displayClock()?.dateLocale;
  // A browser's first own formatter costs a cheap phone a tenth of a second.
  if (!locale) return `${date.getDate()} ${MONTHS[date.getMonth()]}${year ? ` ${date.getFullYear()}` : ''}`;
  return threeLetterMonths(date.toLocaleDateString(locale, { day: 'numeric', month: 'short', year }));
}

/** "7:05 pm", or as people say it in the language on screen. */
export function clockText(hour: number, minute: number) {
  const time = `${hour % 12 || 12}:${String(minute).padStart(2, '0')}`;
  return displayClock()?.clock(time, hour) ?? `${time} ${hour < 12 ? 'am' : 'pm'}`;
}

/** The clock in the phone's own zone. */
export function timeOf(moment: Moment): string {
  const date = new Date(moment);
  return Number.isNaN(date.getTime()) ? '' : clockText(date.getHours(), date.getMinutes());
}

/** The same, under the name that tests and alerts know. */
export const clockTime = timeOf;

export const shortDateTime = (moment: Moment) =>
  [shortDate(moment), timeOf(moment)].filter(Boolean).join(', ');

/** The same under its short name. */
export const dateTime = shortDateTime;
