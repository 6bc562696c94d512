/*
 * Lets the staff of a community set, change or clear its exam goal. All fields are read and
 * checked before the stored goal is replaced as a whole. For focus and planStart a missing field
 * keeps the old value, while null removes it.
 */
import type { NicheExamGoal } from '@/contract/examGoal';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuseFields } from '../frame/Refusal';
import { mustBeStaff } from '../world/access';

function dayIn(body: NicheExamGoal, field: 'examDate' | 'planStart') {
  if (body?.[field] === null) return null;
  const day = checkText(body, field);
  // "2026-02-30" would be read as a day of March.
  if (new Date(day).toJSON()?.slice(0, 10) !== day)
    refuseFields({ path: [field], code: 'invalid_format', message: 'Expected a date' });
  return day;
}

const textIn = (body: NicheExamGoal, field: 'examName' | 'focus', max: number) =>
  body[field] === null ? null : checkText(body, field, { max });

on('PUT /v1/communities/{communityId}/niche/exam', ({ world, me, path, body }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const { exam: before } = community;
  const date = dayIn(body, 'examDate');
  const name = textIn(body, 'examName', 60);
  const focus = body.focus === undefined ? (before?.focus ?? null) : textIn(body, 'focus', 120);
  const planStart = body.planStart === undefined ? (before?.planStart ?? null) : dayIn(body, 'planStart');
  // Days written as year-month-day sort as text just as they do in time. Equal days are refused as
  // well.
  if (date && planStart && planStart >= date)
    refuseFields({ path: ['planStart'], code: 'invalid_value', message: 'Expected a day before the exam' });
  // Without an exam date the whole goal goes, with its name, focus and plan start.
  community.exam = date ? { date, name, focus, planStart } : null;
  return { exam: community.exam };
});
