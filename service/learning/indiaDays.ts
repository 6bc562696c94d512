export const DAY_MS = 86_400_000;
export const INDIA_MS = 19_800_000;

/** The date in India, "2026-03-09", so many days from a moment. */
export const indiaDate = (days = 0, from = Date.now()) =>
  new Date(from + INDIA_MS + days * DAY_MS).toISOString().slice(0, 10);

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
