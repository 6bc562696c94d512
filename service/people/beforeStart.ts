import type { LocaleCode } from '@/contract/account';

import type { Both } from '../frame/words';

const HOUR_MS = 3_600_000;
const LATE_MS = 300_000;

/** An hour before; whoever asks or joins later than that hears five minutes before. */
export function isDue(time: string, askedAt: string) {
  const start = Date.parse(time);
  const lead = Date.parse(askedAt) > start - HOUR_MS ? LATE_MS : HOUR_MS;
  return Date.now() >= start - lead && Date.now() < start;
}

export const clock = (time: string, locale: LocaleCode) =>
  new Date(time).toLocaleTimeString(`${locale}-IN`, {
    hour: 'numeric',
    minute: '2-digit',
    dayPeriod: locale === 'hi' ? 'short' : undefined,
    timeZone: 'Asia/Kolkata',
  });

const day = (time: string, locale: LocaleCode) =>
  new Date(time).toLocaleDateString(`${locale}-IN`, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    timeZone: 'Asia/Kolkata',
  });

/** "Mon, 28 Dec" */
export const dayWords = (time: string): Both => ({ en: day(time, 'en'), hi: day(time, 'hi') });

/** "Mon, 28 Dec, 6:00 pm" */
export const dayAndClock = (time: string): Both => ({
  en: `${day(time, 'en')}, ${clock(time, 'en')}`,
  hi: `${day(time, 'hi')}, ${clock(time, 'hi')} बजे`,
});

export const begins = (time: string): Both => ({
  en: `Starts at ${clock(time, 'en')}`,
  hi: `${clock(time, 'hi')} बजे शुरू`,
});
