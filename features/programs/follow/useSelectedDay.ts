import { useState } from 'react';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Program, ProgramRun } from '@/contract/programs';
import { useTimely } from '@/core/clock/useTimely';

import { elapsedDay, todayOf } from '../programDays';

/** The day that a page about a run shows: today's, until another one is picked. The next morning begins anew. */
export function useSelectedDay({ startedOn }: Pick<ProgramRun, 'startedOn'>, program: Pick<Program, 'days'>) {
  // Counted here: what was read may be of yesterday.
  const currentDay = useTimely((now) => elapsedDay(startedOn, indiaDate(now)));
  const today = todayOf({ currentDay }, program);
  const of = `${startedOn} ${currentDay}`;
  const [picked, setPicked] = useState<{ of: string; day: number } | null>(null);
  return {
    today,
    selected: picked?.of === of ? Math.min(picked.day, program.days) : today,
    select: (day: number) => setPicked({ of, day }),
  };
}
