const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const INDIA = 5.5 * 60 * MINUTE;

/**
 * A moment of the demo world as people tell it: "5m" and "3h" ago, or "2d 07:10", the clock in India two days
 * before. "+" looks ahead: "+2d 18:00".
 */
export function moment(told: string, now = Date.now()): string {
  const [, ahead, count, unit, hour, minute] = told.match(/^(\+?)(\d+)([mhd])(?: (\d\d):(\d\d))?$/) ?? [];
  if (!count) throw new Error(`No moment: ${told}`);
  const span = Number(count) * { m: MINUTE, h: 60 * MINUTE, d: DAY }[unit as 'm' | 'h' | 'd'];
  let at = now + (ahead ? span : -span);
  if (hour) at = Math.floor((at + INDIA) / DAY) * DAY - INDIA + (Number(hour) * 60 + Number(minute)) * MINUTE;
  return new Date(at).toISOString();
}
