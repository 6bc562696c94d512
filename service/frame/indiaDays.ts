import { addDays, daysBetween, indiaDate, indiaWallClock } from '@/contract/agreed/indiaDates';

export const DAY_MS = 86_400_000;

/** The date in India so many days from now, or from another moment. */
export const inDays = (days: number, from = Date.now()) => addDays(indiaDate(from), days);

/** People read which day something ends: so the whole of it counts. */
export const endOfDay = (days = 0, from = Date.now()) =>
  new Date(`${inDays(days, from)}T23:59:59+05:30`).toISOString();

/** A moment as a file tells it: in India's own time, or a sale just after midnight would count for the day before. */
export const indiaMoment = (at: string) => `${indiaWallClock(Date.parse(at)).slice(0, 19)}+05:30`;

/** 0 on that date itself. */
export const daysSince = (date: string) => daysBetween(date, indiaDate());

/** Sunday is 0. */
export const weekdayOf = (date: string) => new Date(date).getUTCDay();

export const later = (time: string, ms: number) => new Date(Date.parse(time) + ms).toISOString();

export const hasCome = (time: string | null | undefined) => !!time && Date.parse(time) <= Date.now();

/** At the last minute a payment, an answer or a file is on its way. */
const ON_ITS_WAY_MS = 300_000;

/** For what costs somebody money or their place once it is over: nobody loses that by a minute. */
export const hasPassed = (time: string | null | undefined) => !!time && hasCome(later(time, ON_ITS_WAY_MS));
