// Dates of India's calendar, as "2026-03-09": they compare as texts.

const DAY_MS = 86_400_000;
export const INDIA_MS = 19_800_000;

/** India's wall clock at a moment, as an ISO text: "2026-03-09T19:30:00.000Z". */
export const indiaWallClock = (ms: number) => new Date(ms + INDIA_MS).toISOString();

/** The same without a zone: whatever writes times by the phone's clock then writes India's. */
export const asInIndia = (iso: string) => indiaWallClock(Date.parse(iso)).slice(0, 16);

export const indiaDate = (ms = Date.now()) => indiaWallClock(ms).slice(0, 10);

export const addDays = (date: string, days: number) =>
  new Date(Date.parse(date) + days * DAY_MS).toISOString().slice(0, 10);

/** The number of that day in India: of two moments, the difference tells how many midnights lie between them. */
export const indiaDay = (ms: number) => Math.floor((ms + INDIA_MS) / DAY_MS);

/**
 * The moment that tells the last day of something: what takes no more than half a day is of the day on which it begins. A
 * dance until half past twelve is one evening, not two.
 */
export const lastDayOf = <Moment extends string | number>(startsAt: Moment, endsAt: Moment) =>
  Number(new Date(endsAt)) - Number(new Date(startsAt)) <= DAY_MS / 2 ? startsAt : endsAt;

/** Negative when `to` comes first. */
export const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS);

/** How many of India's days until then; 0 is today. */
export const dayGap = (iso: string, now = Date.now()) =>
  daysBetween(indiaDate(now), indiaDate(Date.parse(iso)));
