import type { LocaleCode } from '@/contract/account';

import { type Both, inOneText, say, type Words } from '../frame/words';
import { DAY_MS, INDIA_MS, indiaDate } from '../frame/indiaDays';
import type { Person } from '../world/Person';
import { beforeQuiet, type Hours, quietHoursOf } from './quietHours';

const INDIA = 'Asia/Kolkata';
const HOUR_MS = 3_600_000;
/** So long before the start the doors open of what one joins online. */
export const DOOR_MS = 600_000;
const LATE_MS = 300_000;

interface Meeting {
  delivery?: 'link' | 'live' | 'phone';
  meetingUrl: string | null;
  location?: string | null;
}

/** What one has to travel to, or to prepare, rings an hour before. */
export const ringsAhead = ({ delivery = 'link', meetingUrl, location }: Meeting) =>
  !location && (delivery === 'live' || (delivery === 'link' && meetingUrl)) ? DOOR_MS : HOUR_MS;

/** So long before, or before the quiet hours in which that lies; whoever asks or joins later hears at the next chance. */
export function isDue(time: string, askedAt: string, quiet: Hours[], ahead = HOUR_MS) {
  const start = Date.parse(time);
  const asked = Date.parse(askedAt);
  if (Date.now() >= start || Date.now() < start - 2 * DAY_MS) return false;
  const usual = start - ahead;
  const due = [beforeQuiet(usual, quiet), usual].find((at) => !(asked > at)) ?? start - LATE_MS;
  return Date.now() >= due;
}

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

/** Follows each hour of an alert, unseen: `sayTo` names there whose clock it is. */
const CLOCK = '\u2063';

const clock = (time: string): Both => ({
  en: `${clockWords(time, 'en')}${CLOCK}`,
  hi: `${clockWords(time, 'hi')} बजे${CLOCK}`,
});

/** Whoever has a number from elsewhere, or quiet hours there, is likely to read an hour by another clock than India's. */
function hasOtherClock(reader: Pick<Person, 'phone'>) {
  const { tz = INDIA } = quietHoursOf(reader).quietHours ?? {};
  return tz !== INDIA || Boolean(reader.phone && !reader.phone.startsWith('+91'));
}

/** Our words, as this person reads them. */
export function sayTo(reader: Pick<Person, 'phone' | 'locale'>, words: Words) {
  const text = say(words, reader.locale);
  const parts = text.split(CLOCK);
  const rest = parts.pop();
  if (parts.length === 0) return text;
  const name = reader.locale === 'hi' ? ' (भारतीय समय)' : ' (India time)';
  return `${parts.join('')}${hasOtherClock(reader) ? name : ''}${rest}`;
}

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
  const isToday = indiaDate(0, Date.parse(time)) === indiaDate();
  const { en, hi } = isToday ? clock(time) : dayAndClock(time);
  return { en: `${isToday ? 'at' : 'on'} ${en}`, hi };
}

export function begins(time: string): Both {
  const { en, hi } = onOrAt(time);
  return { en: `Starts ${en}`, hi: `${hi} शुरू` };
}

/** Whoever is to be phoned, and has not let their number be seen, would wait for nothing. */
export function beginsFor(time: string, lacksNumber: boolean): Both {
  const start = begins(time);
  const ask = { en: 'Share your number first', hi: 'पहले अपना नंबर शेयर करें' };
  return lacksNumber ? inOneText([start, ask]) : start;
}

export function closes(time: string): Both {
  const { en, hi } = onOrAt(time);
  return { en: `Closes ${en}`, hi: `${hi} बंद` };
}

/** "from Mon, 28 Dec, 7:00 am to 7:00 pm"; what has begun is open "until" its end. Empty without a time to come. */
export function whileOpen(from: string | null, until: string | null): Both {
  const start = from && Date.parse(from) > Date.now() ? dayAndClock(from) : null;
  if (!until) return start ? { en: `from ${start.en}`, hi: `${start.hi} से` } : NO_TIME;
  const end = start && day(from!, 'en') === day(until, 'en') ? clock(until) : dayAndClock(until);
  if (!start) return { en: `until ${end.en}`, hi: `${end.hi} तक` };
  return { en: `from ${start.en} to ${end.en}`, hi: `${start.hi} से ${end.hi} तक` };
}
