import { platformTime } from '@/core/clock/platformTime';
import { timeGone } from './timeGone';

export const QUARTERS = [0, 15, 30, 45] as const;
/** Minutes after midnight: 9 AM, noon and 6 PM. */
export const PRESETS = [540, 720, 1080] as const;

export function at(day: Date, minutes: number) {
  const moment = new Date(day);
  moment.setHours(Math.floor(minutes / 60), minutes % 60, 0, 0);
  return moment;
}

export const minutesOf = (date: Date) => date.getHours() * 60 + date.getMinutes();

export function startOfDay(days: number, from = new Date(platformTime())) {
  const day = new Date(from);
  day.setHours(0, 0, 0, 0);
  day.setDate(day.getDate() + days);
  return day;
}

export const isSameDay = (a: Date, b: Date) => a.toDateString() === b.toDateString();

/** The next quarter of an hour that can still be planned today; nothing late at night. */
export function nextQuarter(now = new Date(platformTime())): number | undefined {
  const quarter = Math.ceil((minutesOf(now) + 5) / 15) * 15;
  return quarter < 1440 ? quarter : undefined;
}

/** What becomes of a chosen time when another day is picked. */
export function minutesOn(day: Date, minutes: number, fallback = nextQuarter()): number {
  if (!isSameDay(day, new Date(platformTime())) || !timeGone(at(day, minutes))) return minutes;
  return PRESETS.find((preset) => !timeGone(at(day, preset))) ?? fallback ?? minutes;
}

/** Rows of the wheel: hour, minute, and morning or evening. */
export const wheelRows = (minutes: number) => {
  const hours = Math.floor(minutes / 60);
  return {
    hour: (hours % 12 || 12) - 1,
    quarter: Math.floor((minutes % 60) / 15),
    half: hours < 12 ? 0 : 1,
  };
};

export const minutesAt = (hour: number, quarter: number, half: number) =>
  (((hour + 1) % 12) + (half ? 12 : 0)) * 60 + QUARTERS[quarter]!;
