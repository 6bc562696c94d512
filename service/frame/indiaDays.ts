export const DAY_MS = 86_400_000;
export const INDIA_MS = 19_800_000;

/** The date in India, "2026-03-09", so many days from a moment. */
export const indiaDate = (days = 0, from = Date.now()) =>
  new Date(from + INDIA_MS + days * DAY_MS).toISOString().slice(0, 10);

/** People read which day something ends: so the whole of it counts. */
export const endOfDay = (days = 0, from = Date.now()) =>
  new Date(`${indiaDate(days, from)}T23:59:59+05:30`).toISOString();

/** A moment as a file tells it: in India's own time, or a sale just after midnight would count for the day before. */
export const indiaMoment = (at: string) =>
  `${new Date(Date.parse(at) + INDIA_MS).toISOString().slice(0, 19)}+05:30`;

export const addDays = (date: string, days: number) => indiaDate(days, Date.parse(date));

/** 0 on that date itself. */
export const daysSince = (date: string) => (Date.parse(indiaDate()) - Date.parse(date)) / DAY_MS;

/** Sunday is 0. */
export const weekdayOf = (date: string) => new Date(date).getUTCDay();

export const later = (time: string, ms: number) => new Date(Date.parse(time) + ms).toISOString();

export const hasCome = (time: string | null | undefined) => !!time && Date.parse(time) <= Date.now();
