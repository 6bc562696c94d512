// The Indian stock market. Only weekends close it here: holidays are not known.
import { addDays, indiaDate, indiaWallClock } from '@/contract/agreed/indiaDates';
import { platformTime } from '@/core/clock/platformTime';

const OPENS_MINUTE = 9 * 60 + 15;
const CLOSES_MINUTE = 15 * 60 + 30;

const isWeekday = (day: number) => day % 7 !== 0 && day % 7 !== 6;

function inIndia(now: number) {
  const clock = new Date(indiaWallClock(now));
  return { day: clock.getUTCDay(), minute: clock.getUTCHours() * 60 + clock.getUTCMinutes() };
}

export function marketIsOpen(now = platformTime()) {
  const { day, minute } = inIndia(now);
  return isWeekday(day) && minute >= OPENS_MINUTE && minute < CLOSES_MINUTE;
}

/** From the opening bell on, it is the next weekday's. */
export function nextMarketOpen(now = platformTime()) {
  const { day, minute } = inIndia(now);
  let days = minute < OPENS_MINUTE ? 0 : 1;
  while (!isWeekday(day + days)) days += 1;
  return { at: Date.parse(`${addDays(indiaDate(now), days)}T09:15:00+05:30`), today: days === 0 };
}
