import { DAY_MS } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { begins, CLOCK, DAY_END } from '../frame/timeWords';
import { type Both, inOneText, say, type Words } from '../frame/words';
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

/** When those who come were told that it begins at another time. */
const newsOfStart = new WeakMap<object, string>();

export const toldOfStart = (event: object) => void newsOfStart.set(event, new Date().toISOString());

/** Whoever has just read the new time is like somebody who has just booked. */
export function knownSince(event: object, bookedAt: string) {
  const toldAt = newsOfStart.get(event) ?? '';
  return toldAt > bookedAt ? toldAt : bookedAt;
}

/** So long before, or before the quiet hours in which that lies; whoever asks or joins later hears at the next chance. */
export function isDue(time: string, askedAt: string, quiet: Hours[], ahead = HOUR_MS) {
  const start = Date.parse(time);
  const asked = Date.parse(askedAt);
  if (Date.now() >= start || Date.now() < start - 2 * DAY_MS) return false;
  const usual = start - ahead;
  const due = [beforeQuiet(usual, quiet), usual].find((at) => !(asked > at)) ?? start - LATE_MS;
  return Date.now() >= due;
}

/** The clock of the phone or browser that told it last. */
export const clockOf = keptFor((_reader: Pick<Person, 'phone'>): { tz?: string } => ({}));

/** Whoever has a phone, a number or quiet hours from elsewhere is likely to read an hour by another clock than India's. */
function hasOtherClock(reader: Pick<Person, 'phone'>) {
  const { tz = INDIA } = quietHoursOf(reader).quietHours ?? {};
  return (
    tz !== INDIA ||
    Boolean(reader.phone && !reader.phone.startsWith('+91')) ||
    (clockOf(reader).tz ?? INDIA) !== INDIA
  );
}

const LAST_MINUTE: Both = { en: `, 11:59 pm${CLOCK}`, hi: `, रात 11:59 बजे${CLOCK}` };

/** Our words, as this person reads them: by another clock, hours are named as India's, and a last day has one. */
export function sayTo(reader: Pick<Person, 'phone' | 'locale'>, words: Words) {
  const text = say(words, reader.locale).replaceAll(DAY_END, () =>
    hasOtherClock(reader) ? LAST_MINUTE[reader.locale] : '',
  );
  const parts = text.split(CLOCK);
  const rest = parts.pop();
  if (parts.length === 0) return text;
  const name = reader.locale === 'hi' ? ' (भारतीय समय)' : ' (India time)';
  return `${parts.join('')}${hasOtherClock(reader) ? name : ''}${rest}`;
}

/** Whoever is to be phoned, and has not let their number be seen, would wait for nothing. */
export function beginsFor(time: string, lacksNumber: boolean): Both {
  const start = begins(time);
  const ask = { en: 'Share your number first', hi: 'पहले अपना नंबर शेयर करें' };
  return lacksNumber ? inOneText([start, ask]) : start;
}
