import { indiaDate } from '@/contract/agreed/indiaDates';
import type { Program, ProgramDay, ProgramKind } from '@/contract/programs';
import { useTimely } from '@/core/clock/useTimely';

import { activeProgram } from './pickProgram';
import { elapsedDay } from './programDays';
import { useProgram, useProgramList } from './usePrograms';

export interface TodayProgram {
  state: 'loading' | 'ready' | 'none';
  program: Program | null;
  /** A run that starts later is on its first day, a finished one on its last. */
  dayNo: number | null;
  day: ProgramDay | null;
  /** How many of the day's items are not done. */
  left: number;
}

/** The member's program and its day of today. A program of the wanted kind comes first, if they began one. */
export function useTodayProgram(communityId: string | null | undefined, kind?: ProgramKind): TodayProgram {
  const list = useProgramList(communityId);
  const ofKind = list.data?.filter((program) => program.kind === kind);
  const program = activeProgram(ofKind?.some(({ myProgress }) => myProgress) ? ofKind : list.data);
  const detail = useProgram(communityId, program?.id);
  const today = useTimely(indiaDate);
  const dayNo = program?.myProgress
    ? Math.min(Math.max(elapsedDay(program.myProgress.startedOn, today), 1), program.days)
    : null;
  const day = (dayNo && detail.data?.dayList[dayNo - 1]) || null;
  const isLoading = list.isPending || (program && detail.isPending);
  return {
    state: isLoading ? 'loading' : program ? 'ready' : 'none',
    program,
    dayNo,
    day,
    left: day?.items.filter(({ done }) => !done).length ?? 0,
  };
}
