/*
 * Puts a date into words, as a day and a clock time in the device's time zone.
 */
import { weekdayDay } from '@/core/format/dates/dayWords';
import { displayClock } from '@/core/locale/displayClock';

/** "9:00 AM", or as people say it in the language on screen. */
export function clockWords(date: Date) {
  const hours = date.getHours();
  // Hours 0 and 12 both leave 0, which `|| 12` turns into 12, so 0:05 reads 12:05.
  const dial = `${hours % 12 || 12}:${String(date.getMinutes()).padStart(2, '0')}`;
  // AM and PM are the fallback when the language brings no clock wording.
  return displayClock()?.clock(dial, hours) ?? `${dial} ${hours < 12 ? 'AM' : 'PM'}`;
}

export const dayWords = (date: Date, locale: string) => weekdayDay(date, { locale });

export const goesOutWords = (date: Date, locale: string) => `${dayWords(date, locale)}, ${clockWords(date)}`;
