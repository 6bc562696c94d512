import type { DayItem, DaySummaryLine, DayWords } from './DayItem';
import { daysAway, dayTime, timeOf } from './dayTimes';

const byTime = (a: DayItem, b: DayItem) => a.at - b.at;

export const dayLimit = (wide: boolean) => (wide ? 8 : 6);

/** What I planned, then what I could still go to. */
export function memberDay(plan: readonly DayItem[], comingUp: readonly DayItem[], limit: number) {
  const planned = new Set(plan.map(({ key }) => key));
  const others = comingUp.filter(({ key }) => !planned.has(key));
  return [...plan.toSorted(byTime), ...others.toSorted(byTime)].slice(0, limit);
}

/**
 * What waits for me, then what takes place. Where that is too much, what is over goes first: it must not hide a call
 * that begins in two minutes.
 */
export function creatorDay(todo: readonly DayItem[], calendar: readonly DayItem[], limit: number) {
  const pressing = todo.toSorted((a, b) => Number(b.urgent) - Number(a.urgent) || byTime(a, b));
  const planned = calendar.toSorted(byTime);
  const tooMany = Math.max(0, pressing.length + planned.length - limit);
  const dropped = planned.filter(({ done }) => done).slice(0, tooMany);
  return [...pressing, ...planned.filter((item) => !dropped.includes(item))].slice(0, limit);
}

const nextOf = (items: readonly DayItem[], now: number) =>
  items.toSorted(byTime).find(({ done, at }) => !done && at > now);

function nextLine({ told, at }: DayItem, now: number, words: DayWords, hindi: boolean) {
  const start = told ?? at;
  return words.next(daysAway(start, now) === 0 ? timeOf(start, hindi) : dayTime(start, now, words, hindi));
}

function progressOf(items: readonly DayItem[], words: DayWords) {
  const total = items.filter(({ today }) => today).length;
  const done = items.filter((item) => item.today && item.done).length;
  return {
    total,
    done,
    progress: total ? done / total : null,
    a11y: total ? words.progressA11y(done, total) : null,
  };
}

/** Of what I planned: "0 of 2 today" would be untrue of what is only suggested. */
export function memberSummary(
  items: readonly DayItem[],
  now: number,
  words: DayWords,
  hindi = false,
): DaySummaryLine {
  const { total, done, ...bar } = progressOf(items, words);
  const next = nextOf(items, now);
  return {
    left: total ? words.ofToday(done, total) : words.nothingToday,
    right: next ? nextLine(next, now, words, hindi) : null,
    ...bar,
  };
}

export function creatorSummary(
  items: readonly DayItem[],
  money: string | null,
  now: number,
  words: DayWords,
  hindi = false,
): DaySummaryLine {
  const { total, progress, a11y } = progressOf(items, words);
  // A question is due until tomorrow, too: a clock alone would then name the wrong day.
  const next = nextOf(
    items.filter(({ today, at }) => today && daysAway(at, now) === 0),
    now,
  );
  return {
    left: total ? words.thingsToday(total) : words.nothingNeedsYou,
    right: next ? nextLine(next, now, words, hindi) : money ? words.money(money) : null,
    progress,
    a11y,
  };
}
