import type { Challenge } from '@/contract/challenge';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import type { StepItem } from '@/kit/rows/StepLine';
import type { Strings } from '@/strings/Strings';

import { dayEnd, phaseOf } from '../challengeRules';

/** Days are counted from the hour of the start: one that is not midnight has to be said. */
function turnOfDay(challenge: Challenge) {
  const end = dayEnd(challenge);
  const at = new Date(end);
  return at.getHours() || at.getMinutes() ? shortDateTime(end) : null;
}

/** What lies behind a member, what is to do today, and what comes. */
export function daySteps(
  challenge: Challenge,
  { steps: words, done }: Strings['growth']['challenge'],
): StepItem[] {
  const { today, days, me, measure, dayTemplates } = challenge;
  const steps: StepItem[] = [];
  const span = (from: number, to: number) => (from === to ? words.day(from) : words.days(from, to));
  const missed = Array.from({ length: Math.max(0, today - 1) }, (_, at) => at + 1).some(
    (day) => !me.completedDays.includes(day),
  );
  // Nobody goes on for weeks for a certificate that a missed day has cost them.
  const atTheEnd = challenge.certificate && !missed ? words.finishAll(days) : null;
  if (today > 1) {
    const last = Math.min(today - 1, days);
    const count = me.completedDays.filter((day) => day <= last).length;
    const all = measure ? words.allDoneTotal(me.total, measure) : words.allDone;
    steps.push({
      title: span(1, last),
      meta: count === last ? all : words.doneOf(count, last),
      state: 'done',
    });
  }
  const phase = phaseOf(challenge);
  if (phase === 'upcoming') steps.push({ title: span(1, days), meta: atTheEnd, state: 'next' });
  if (phase !== 'running') return steps;
  const turn = turnOfDay(challenge);
  const open = turn ? words.byTime(turn) : words.byMidnight;
  steps.push({ title: words.today(today), meta: me.doneToday ? done : open, state: 'now' });
  const next = today + 1;
  if (next <= days) {
    const told = dayTemplates.find(({ day }) => day === next);
    steps.push({
      title: told ? words.dayTitled(next, told.title) : words.day(next),
      meta: dotted(turn && words.fromTime(turn), told?.body) || null,
      state: 'next',
    });
  }
  if (next + 1 <= days) steps.push({ title: span(next + 1, days), meta: atTheEnd, state: 'next' });
  return steps;
}
