import type { LocaleCode } from '@/contract/account';
import { INDIA_MS, indiaDate } from '@/contract/agreed/indiaDates';

import { DAY_MS } from './indiaDays';
import type { Both } from './words';

const INDIA = 'Asia/Kolkata';
const HOUR_MS = 3_600_000;

/** "6:00 pm" */
export function clockWords(time: string, locale: LocaleCode) {
  const words = new Date(time).toLocaleTimeString(`${locale}-IN`, {
    hour: 'numeric',
    minute: '2-digit',
    dayPeriod: locale === 'hi' ? 'short' : undefined,
    timeZone: INDIA,
  });
  // After midnight, the word for night would name the wrong one.
  const isSmallHours = (Date.parse(time) + INDIA_MS) % DAY_MS < 4 * HOUR_MS;
  return isSmallHours ? words.replace('रात', 'तड़के') : words;
}

const day = (time: string, locale: LocaleCode) =>
  new Date(time).toLocaleDateString(`${locale}-IN`, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    timeZone: INDIA,
  });

/** "Mon, 28 Dec" */
export const dayWords = (time: string): Both => ({ en: day(time, 'en'), hi: day(time, 'hi') });

const date = (time: string, locale: LocaleCode) =>
  new Date(time).toLocaleDateString(`${locale}-IN`, {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    timeZone: INDIA,
  });

/** "27 Dec 2027" */
export const dateWords = (time: string): Both => ({ en: date(time, 'en'), hi: date(time, 'hi') });

/** Follows the last day of something, unseen: by another clock that day ends earlier or later, and `sayTo` names the hour. */
export const DAY_END = '\u2064';

/** "Wed, 6 Jan", until its end. */
export const lastDayWords = (time: string): Both => ({
  en: `${day(time, 'en')}${DAY_END}`,
  hi: `${day(time, 'hi')}${DAY_END}`,
});

/** Follows each hour of an alert, unseen: `sayTo` names there whose clock it is. */
export const CLOCK = '\u2063';

const clock = (time: string): Both => ({
  en: `${clockWords(time, 'en')}${CLOCK}`,
  hi: `${clockWords(time, 'hi')} बजे${CLOCK}`,
});

/** "Mon, 28 Dec, 6:00 pm" */
export function dayAndClock(time: string): Both {
  const { en, hi } = clock(time);
  return { en: `${day(time, 'en')}, ${en}`, hi: `${day(time, 'hi')}, ${hi}` };
}

/** "Your first consult · Mon, 28 Dec, 6:00 pm": there may be many of one name. */
export function nameAndTime(name: string, time: string): Both {
  const { en, hi } = dayAndClock(time);
  return { en: `${name} · ${en}`, hi: `${name} · ${hi}` };
}

const NO_TIME: Both = { en: '', hi: '' };

/** "at 6:00 pm"; the day stands with it when it is another one. */
function onOrAt(time: string): Both {
  const isToday = indiaDate(Date.parse(time)) === indiaDate();
  const { en, hi } = isToday ? clock(time) : dayAndClock(time);
  return { en: `${isToday ? 'at' : 'on'} ${en}`, hi };
}

export function begins(time: string): Both {
  const { en, hi } = onOrAt(time);
  return { en: `Starts ${en}`, hi: `${hi} शुरू` };
}

export function closes(time: string): Both {
  const { en, hi } = onOrAt(time);
  return { en: `Closes ${en}`, hi: `${hi} तक` };
}

export function bookingCloses(time: string): Both {
  const { en, hi } = onOrAt(time);
  return { en: `Booking closes ${en}`, hi: `${hi} तक बुक करें` };
}

/** "from Mon, 28 Dec, 7:00 am to 7:00 pm"; what has begun is open "until" its end. Empty without a time to come. */
export function whileOpen(from: string | null, until: string | null): Both {
  const start = from && Date.parse(from) > Date.now() ? dayAndClock(from) : null;
  if (!until) return start ? { en: `from ${start.en}`, hi: `${start.hi} से` } : NO_TIME;
  const end = start && day(from!, 'en') === day(until, 'en') ? clock(until) : dayAndClock(until);
  if (!start) return { en: `until ${end.en}`, hi: `${end.hi} तक` };
  return { en: `from ${start.en} to ${end.en}`, hi: `${start.hi} से ${end.hi} तक` };
}
