/*
 * Puts an ISO time into words relative to `now`: last night, hours ago or days ago. Evening and
 * yesterday are judged by India's calendar, whatever the phone's time zone.
 */
import { indiaDate, indiaWallClock } from '@/contract/agreed/indiaDates';

const HOUR_MS = 3_600_000;

interface SinceWords {
  lastNight: string;
  hoursAgo: (hours: number) => string;
  daysAgo: (days: number) => string;
}

export function sinceWords(iso: string, now: number, words: SinceWords) {
  const then = Date.parse(iso);
  const hours = Math.max(1, Math.round((now - then) / HOUR_MS));
  const isEvening = new Date(indiaWallClock(then)).getUTCHours() >= 18;
  if (isEvening && indiaDate(then) === indiaDate(now - 24 * HOUR_MS)) return words.lastNight;
  // Half days round up: 60 hours are 2.5 days and read as 3.
  return hours < 48 ? words.hoursAgo(hours) : words.daysAgo(Math.round(hours / 24));
}
