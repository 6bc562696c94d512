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
 * A moment of something's last day. What takes no more than half a day is of the day on which it begins, and what ends
 * before 4 am of the day before: a dance until half past twelve is one evening, and three of them are three.
 */
export function lastDayOf(startsAt: string | number, endsAt: string | number) {
  const [start, end] = [Number(new Date(startsAt)), Number(new Date(endsAt))];
  return new Date(end - start > DAY_MS / 2 ? end - DAY_MS / 6 : start).toISOString();
}

/** Negative when `to` comes first. */
export const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS);

/** How many of India's days until then; 0 is today. */
export const dayGap = (iso: string, now = Date.now()) =>
  daysBetween(indiaDate(now), indiaDate(Date.parse(iso)));
