/*
 * Squeezes a post into one line: white space first, then ISO dates into day words, then repeated
 * parts.
 */
import { dayMonth } from './dates/dayWords';

const WRITTEN_DATE = /\b(\d{4})-(\d{2})-(\d{2})(?:T[\d:.]+Z?)?\b/g;

const asDate = (hindi: boolean) => (_: string, year: string, month: string, day: string) => {
  const date = new Date(Number(year), Number(month) - 1, Number(day));
  // Month 13 rolls over to January, so the months differ and the date stays as digits.
  const isReal = date.getMonth() === Number(month) - 1;
  return isReal ? dayMonth(date, { locale: hindi ? 'hi' : 'en' }) : `${year}-${month}-${day}`;
};

/** A post in one line. Parts that another part already says are left out. */
export function glimpse(text: string | null | undefined, texts: { newPost: string }, hindi = false) {
  const line = (text ?? '').replace(/\s+/g, ' ').trim();
  if (!line || line === 'Attachment') return texts.newPost;
  const parts = line.replace(WRITTEN_DATE, asDate(hindi)).split(' · ');
  // "Yoga" gives way to "Yoga at 6 am"; the space keeps it beside "Yogasana".
  return parts
    .filter((part, at) => parts.indexOf(part) === at && !parts.some((other) => other.startsWith(`${part} `)))
    .join(' · ');
}
