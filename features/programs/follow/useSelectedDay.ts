import { useState } from 'react';

import type { Program, ProgramRun } from '@/contract/programs';

import { todayOf } from '../programDays';

/** The day that a page about a run shows: today's, until another one is picked. The next morning begins anew. */
export function useSelectedDay(
  run: Pick<ProgramRun, 'currentDay' | 'startedOn'>,
  program: Pick<Program, 'days'>,
) {
  const today = todayOf(run, program);
  const of = `${run.startedOn} ${run.currentDay}`;
  const [picked, setPicked] = useState<{ of: string; day: number } | null>(null);
  return {
    today,
    selected: picked?.of === of ? Math.min(picked.day, program.days) : today,
    select: (day: number) => setPicked({ of, day }),
  };
}
