import type { Program } from '@/contract/programs';
import { byText } from '@/core/format/byText';

type Listed = Pick<Program, 'forMe' | 'myProgress'>;

export const isShown = ({ forMe, myProgress }: Listed) => forMe || myProgress !== null;

/** A run that was stopped waits to be started again. */
export const isRunning = ({ myProgress }: Pick<Program, 'myProgress'>) =>
  myProgress !== null && !myProgress.completedAt && !myProgress.stoppedAt;

/** Paid for, and its first day is still to be chosen, or chosen again after a stop. To the team nothing is locked. */
export const waitsToBegin = ({
  productId,
  locked,
  myProgress,
}: Pick<Program, 'productId' | 'locked' | 'myProgress'>) =>
  productId !== null && !locked && (!myProgress || !!myProgress.stoppedAt);

const turnOf = (program: Program) => (isRunning(program) ? 0 : waitsToBegin(program) ? 1 : 2);

/** What a member follows, then what they have paid for, then what is on offer. */
export const mineFirst = (programs: readonly Program[]) => programs.toSorted((a, b) => turnOf(a) - turnOf(b));

export const missedDays = ({ myProgress, days }: Pick<Program, 'myProgress' | 'days'>) =>
  myProgress ? Math.max(Math.min(myProgress.currentDay - 1, days) - myProgress.daysDone, 0) : 0;

/** What is still closed comes first, then what is newest. */
export const catalogueOrder = <P extends Pick<Program, 'locked' | 'publishedAt'>>(programs: readonly P[]) =>
  programs.toSorted(
    (a, b) => Number(b.locked) - Number(a.locked) || byText(b.publishedAt ?? '', a.publishedAt ?? ''),
  );
