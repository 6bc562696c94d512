import type { LocaleCode } from '@/contract/account';

import { type Both, inOneText } from '../frame/words';
import { DAY_MS, INDIA_MS, indiaDate } from '../learning/indiaDays';
import type { Person } from '../world/Person';
import { beforeQuiet, type Hours } from './quietHours';

const HOUR_MS = 3_600_000;
const LATE_MS = 300_000;

/** An hour before, or before the quiet hours in which that lies; whoever asks or joins later hears at the next chance. */
export function isDue(time: string, askedAt: string, quiet: Hours[]) {
  const start = Date.parse(time);
  const asked = Date.parse(askedAt);
  if (Date.now() >= start || Date.now() < start - 2 * DAY_MS) return false;
  const hourBefore = start - HOUR_MS;
  const due = [beforeQuiet(hourBefore, quiet), hourBefore].find((at) => !(asked > at)) ?? start - LATE_MS;
  return Date.now() >= due;
}

function clockWords(time: string, locale: LocaleCode) {
  const words = new Date(time).toLocaleTimeString(`${locale}-IN`, {
    hour: 'numeric',
    minute: '2-digit',
    dayPeriod: locale === 'hi' ? 'short' : undefined,
    timeZone: 'Asia/Kolkata',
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
    timeZone: 'Asia/Kolkata',
  });

/** "Mon, 28 Dec" */
export const dayWords = (time: string): Both => ({ en: day(time, 'en'), hi: day(time, 'hi') });

const date = (time: string, locale: LocaleCode) =>
  new Date(time).toLocaleDateString(`${locale}-IN`, {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    timeZone: 'Asia/Kolkata',
  });

/** "27 Dec 2027" */
export const dateWords = (time: string): Both => ({ en: date(time, 'en'), hi: date(time, 'hi') });

/** "Mon, 28 Dec, 6:00 pm" */
export const dayAndClock = (time: string): Both => ({
  en: `${day(time, 'en')}, ${clockWords(time, 'en')}`,
  hi: `${day(time, 'hi')}, ${clockWords(time, 'hi')} बजे`,
});

const NO_TIME: Both = { en: '', hi: '' };

/** "at 6:00 pm"; the day stands with it when it is another one. */
function onOrAt(time: string): Both {
  if (indiaDate(0, Date.parse(time)) === indiaDate())
    return { en: `at ${clockWords(time, 'en')}`, hi: `${clockWords(time, 'hi')} बजे` };
  const { en, hi } = dayAndClock(time);
  return { en: `on ${en}`, hi };
}

/** Whoever has a number from elsewhere is likely to read it by another clock. */
function byIndiasClock({ en, hi }: Both, { phone }: Pick<Person, 'phone'>): Both {
  if (!phone || phone.startsWith('+91')) return { en, hi };
  return { en: `${en}, India time`, hi: `${hi} (भारतीय समय)` };
}

export function begins(time: string, reader: Pick<Person, 'phone'>): Both {
  const { en, hi } = byIndiasClock(onOrAt(time), reader);
  return { en: `Starts ${en}`, hi: `${hi} शुरू` };
}

/** Whoever is to be phoned, and has not let their number be seen, would wait for nothing. */
export function beginsFor(reader: Pick<Person, 'phone'>, time: string, lacksNumber: boolean): Both {
  const start = begins(time, reader);
  const ask = { en: 'Share your number first', hi: 'पहले अपना नंबर शेयर करें' };
  return lacksNumber ? inOneText([start, ask]) : start;
}

export function closes(time: string, reader: Pick<Person, 'phone'>): Both {
  const { en, hi } = byIndiasClock(onOrAt(time), reader);
  return { en: `Closes ${en}`, hi: `${hi} बंद` };
}

/** "from Mon, 28 Dec, 7:00 am to 7:00 pm"; what has begun is open "until" its end. Empty without a time to come. */
export function whileOpen(from: string | null, until: string | null, reader: Pick<Person, 'phone'>): Both {
  const start = from && Date.parse(from) > Date.now() ? dayAndClock(from) : null;
  if (!until) return start ? byIndiasClock({ en: `from ${start.en}`, hi: `${start.hi} से` }, reader) : NO_TIME;
  const end = dayAndClock(until);
  if (!start) return byIndiasClock({ en: `until ${end.en}`, hi: `${end.hi} तक` }, reader);
  if (day(from!, 'en') === day(until, 'en'))
    Object.assign(end, { en: clockWords(until, 'en'), hi: `${clockWords(until, 'hi')} बजे` });
  return byIndiasClock({ en: `from ${start.en} to ${end.en}`, hi: `${start.hi} से ${end.hi} तक` }, reader);
}
