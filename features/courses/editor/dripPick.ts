import type { Course, CourseModuleInfo, DripRule } from '@/contract/courses';
import { startOfDay } from '@/kit/dates/dayEdges';
import { dateToField } from '@/kit/dates/fieldDate';
import type { Strings } from '@/strings/Strings';

import { type DripChoice, heldAfterEnrol, ruleLine } from '../drip';

/** What the picker of a release rule holds: the choice, and what is typed for the two that need a value. */
export interface DripPick {
  choice: DripChoice;
  days: string;
  day: string;
}

export const dripPickOf = (drip: DripRule | null | undefined): DripPick => ({
  choice: drip?.rule ?? 'inherit',
  days: String(drip?.days ?? 7),
  day: drip?.date ? dateToField(new Date(drip.date), 'date') : '',
});

export function dripRuleOf({ choice: rule, days, day }: DripPick): DripRule | null {
  if (rule === 'inherit') return null;
  return {
    rule,
    days: rule === 'after_days' ? Math.min(3650, Math.max(1, Number(days) || 1)) : null,
    date: rule === 'on_date' ? (startOfDay(day)?.toISOString() ?? null) : null,
  };
}

/** `inherited` is the rule that holds while there is none of its own. */
export function dripMeaning(held: DripRule | null, inherited: DripRule | null | undefined, strings: Strings) {
  const { dripNowLine, dripDaysLine, dripDateLine } = strings.nicheB.courseManage;
  if (!held) return ruleLine(inherited, strings, true) ?? dripNowLine;
  if (held.rule === 'after_days') return dripDaysLine;
  return held.rule === 'on_date' ? dripDateLine : dripNowLine;
}

const WEEK_MS = 7 * 86_400_000;

/**
 * The rule that a module without its own follows: its weeks count from the first day of the course, where that is to
 * come. Without `module`: one that is added at the end.
 */
export function ruleAbove(
  { modules, weeklyRelease, drip }: Course,
  module?: CourseModuleInfo,
): DripRule | null {
  const weeks = module ? modules.indexOf(module) : modules.length;
  if (!weeklyRelease || weeks === 0) return drip;
  if (drip?.date && heldAfterEnrol({ isPreview: false, drip }))
    return { rule: 'on_date', date: new Date(Date.parse(drip.date) + weeks * WEEK_MS).toISOString() };
  return { rule: 'after_days', days: 7 * weeks };
}
