import type { DripRule, Lesson } from '@/contract/courses';
import { platformTime } from '@/core/clock/platformTime';
import { dayCount } from '@/core/format/dayCount';
import { shortDate } from '@/core/format/shortDate';
import type { Strings } from '@/strings/Strings';

/** What the editors offer. With "inherit" a lesson follows its module, a module its course. */
export type DripChoice = 'inherit' | DripRule['rule'];

type Texts = Pick<Strings, 'courses'>;

/** By the calendar, like the date beside it: tomorrow is one day away at any hour. */
export const daysUntil = (time: string, now = platformTime()) => Math.max(1, dayCount(time, now));

export const unlockLine = (unlocksAt: string, strings: Texts, now = platformTime()) =>
  strings.courses.dripOpens(shortDate(unlocksAt), daysUntil(unlocksAt, now));

/** A rule in words; null for one that holds nothing back. */
export function ruleLine(drip: DripRule | null | undefined, strings: Texts, afterEnrol = false) {
  const texts = strings.courses;
  if (drip?.rule === 'after_days' && drip.days)
    return afterEnrol ? texts.dripAfterEnrol(drip.days) : texts.dripAfterDays(drip.days);
  return drip?.rule === 'on_date' && drip.date ? texts.dripOnDate(shortDate(drip.date)) : null;
}

/** Whether a lesson stays closed for someone who has just enrolled. */
export function heldAfterEnrol(
  { isPreview, drip }: Pick<Lesson, 'isPreview' | 'drip'>,
  now = platformTime(),
) {
  if (isPreview) return false;
  if (drip.rule === 'after_days') return !!drip.days;
  return drip.rule === 'on_date' && !!drip.date && Date.parse(drip.date) > now;
}

/** A rule that an editor holds has the value that it needs. */
export const dripReady = (held: DripRule | null | undefined) =>
  held?.rule === 'after_days' ? !!held.days : held?.rule !== 'on_date' || !!held.date;

/** A rule as it is sent: without the value of a rule that was chosen before. */
export function dripBody(held: DripRule | null | undefined): DripRule | null {
  if (!held) return null;
  const { rule, days, date } = held;
  return { rule, ...(rule === 'after_days' && { days }), ...(rule === 'on_date' && { date }) };
}
