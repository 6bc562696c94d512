import type { WhatsOnCard } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';
import { dotted } from '@/core/format/dotted';
import { hasIndianClock } from '@/core/format/inIndia';

import { clock, dayMonth, dial, fullWeekday, rowClock, shortWeekday, momentThere, weekday } from './clock';
import { type Words } from './Words';

/** The day that the head above a row names. */
export type DayShown = 'today' | 'tomorrow' | null;

export const isMultiDay = ({ days }: WhatsOnCard) => (days ?? 0) > 1;

/** From a week on, a weekday alone would pass for the one of this week. */
export const dayOf = (iso: string, ahead: number, hi: boolean) =>
  ahead < 7 ? weekday(iso, hi) : dayMonth(iso, hi);

function startWords(words: Words, card: WhatsOnCard, start: string, hi: boolean) {
  const ahead = dayCount(start, words.asOf);
  const isLong = isMultiDay(card);
  if (ahead < 0 && isLong) return words.startedOn(dayMonth(start, hi));
  if (ahead >= 14) return words.startsInWeeks(Math.round(ahead / 7));
  if (ahead <= 0) return words.todayAt(clock(start, hi));
  if (isLong)
    return words.startsDay(ahead === 1 ? words.days.tomorrow.toLowerCase() : dayOf(start, ahead, hi));
  return ahead === 1 ? words.tomorrowAt(clock(start, hi)) : `${dayOf(start, ahead, hi)} ${clock(start, hi)}`;
}

export function whenWords(words: Words, card: WhatsOnCard, hi = false) {
  if (card.live) return words.now;
  return card.startsAt ? startWords(words, card, momentThere(card.startsAt, card.where), hi) : null;
}

export function whenShort(words: Words, iso: string, hi = false) {
  const ahead = dayCount(iso, words.asOf);
  if (ahead >= 7) return dayMonth(iso, hi);
  const day = ahead > 1 ? weekday(iso, hi) : words.days[ahead === 1 ? 'tomorrow' : 'today'].toLowerCase();
  return `${day} ${clock(iso, hi)}`;
}

export function rowWhen(words: Words, card: WhatsOnCard, hi = false, dayShown: DayShown = null) {
  if (!card.startsAt) return null;
  const start = momentThere(card.startsAt, card.where);
  const ahead = dayCount(start, words.asOf);
  if (isMultiDay(card) || ahead >= 14) return startWords(words, card, start, hi);
  const time = rowClock(start, hi);
  if (ahead <= 0) return dayShown === 'today' ? time : words.todayAt(time);
  if (ahead === 1) return dayShown === 'tomorrow' ? time : words.tomorrowAt(time);
  return `${dayOf(start, ahead, hi)} ${time}`;
}

/** Its hours are India's: abroad, the next start stands for them, by the reader's own clock. */
export function scheduleWords(words: Words, { facts: { schedule }, subtitle }: WhatsOnCard, hi = false) {
  const [first, ...others] = schedule?.days ?? [];
  if (!schedule || first === undefined) return subtitle;
  if (!hasIndianClock()) return null;
  const time = dial(schedule.hour, schedule.minute, hi);
  if (schedule.days.length === 7) return words.everyDay(time);
  if (!others.length) return words.everyWeekday(fullWeekday(first, hi), time);
  return dotted(schedule.days.map((day) => shortWeekday(day, hi)).join(', '), time);
}

export function lengthWords(words: Words, { days, durationMinutes: minutes }: WhatsOnCard) {
  if (days && days >= 14 && days % 7 === 0) return words.weeks(days / 7);
  if (!minutes) return null;
  return minutes % 60 === 0 ? words.hrs(minutes / 60) : words.mins(minutes);
}

/** When · how long · where. */
export function timeLine(words: Words, card: WhatsOnCard, hi = false) {
  const { mode, venue, city } = card.where;
  const there = venue && card.type === 'trips' ? words.fromPlace(venue) : venue || city;
  return dotted(
    whenWords(words, card, hi),
    lengthWords(words, card),
    mode === 'online' ? words.online : there,
  );
}

export function closesTag(words: Words, { type, closesAt }: WhatsOnCard) {
  if (type !== 'jobs' || !closesAt) return null;
  const ahead = dayCount(closesAt, words.asOf);
  return { text: words.closesIn(ahead), tone: ahead <= 0 ? 'danger' : ahead <= 3 ? 'gold' : 'mint' } as const;
}

export function groupLabel({ days }: Words, key: string) {
  const { week, next, ...sameName } = days;
  const labels: Partial<Record<string, string>> = { ...sameName, this_week: week, next_week: next };
  return labels[key] ?? null;
}
