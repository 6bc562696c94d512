import { keptFor } from '../frame/keptFor';
import { later } from '../learning/indiaDays';
import { monthsLater, payDayFrom, type StoredSubscription } from './storedSubscriptions';

/** The time that one payment, one gift, or the creator's list has brought. */
interface PlanTime {
  of: string;
  from: string;
  until: string;
}

/** Each stands behind the one before. */
export const timesOf = keptFor(({ invoices: [last], currentPeriodEnd }: StoredSubscription): PlanTime[] =>
  last ? [{ of: last.id, from: last.issuedAt, until: currentPeriodEnd }] : [],
);

/** Behind what is there, or from now on. */
export function addTime(plan: StoredSubscription, of: string, months: number) {
  const times = timesOf(plan);
  const from = [plan.currentPeriodEnd, new Date().toISOString()].toSorted().at(-1)!;
  plan.payDay = payDayFrom(from, plan.payDay);
  plan.currentPeriodEnd = monthsLater(from, months, plan.payDay);
  times.push({ of, from, until: plan.currentPeriodEnd });
}

/**
 * A time ends on another day, and what stands behind it moves along. What has passed of it stays as it was. Says whether
 * anything has moved.
 */
export function moveEnd(plan: StoredSubscription, of: string, until: string) {
  const times = timesOf(plan);
  const at = times.findIndex((time) => time.of === of);
  const time = times[at];
  if (!time) return false;
  const [from, end] = [Date.parse(time.from), Date.parse(time.until)];
  const ms = Math.max(from, Math.min(Date.now(), end), Date.parse(until)) - end;
  const moved = (day: string) => later(day, ms);
  plan.currentPeriodEnd = moved(plan.currentPeriodEnd);
  time.until = moved(time.until);
  for (const each of times.slice(at + 1))
    Object.assign(each, { from: moved(each.from), until: moved(each.until) });
  return ms !== 0;
}

/** Money that goes back in full takes along what is left of its own time. */
export const cutTime = (plan: StoredSubscription, of: string) => moveEnd(plan, of, new Date(0).toISOString());

export const lastDayOf = (plan: StoredSubscription, of: string) =>
  timesOf(plan).find((time) => time.of === of)?.until ?? null;
