/*
 * Picks the words for a program from its kind and the community's current niche. A single rule,
 * that a practice plan in the beauty niche is a routine, decides the flag, the label and the word
 * set, so the three agree.
 */
import type { ProgramKind } from '@/contract/programs';
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { useCurrentNiche, useNicheExample } from '@/shell/niche/useNicheExample';

/** Where people follow routines, a practice plan is one. */
const isRoutine = (niche: NicheKey | null, kind: ProgramKind) => niche === 'beauty' && kind === 'practice';

export const useIsRoutine = (kind: ProgramKind) => isRoutine(useCurrentNiche(), kind);

/**
 * Gives back a function, so one hook call can label many kinds in a loop.
 */
export function useProgramKindLabel() {
  const niche = useCurrentNiche();
  const { kind: names, routineKind } = useStrings().programs;
  return (kind: ProgramKind) => (isRoutine(niche, kind) ? routineKind : names[kind]);
}

export function useProgramWords(kind: ProgramKind) {
  const { byKind } = useStrings().programs;
  return byKind[useIsRoutine(kind) ? 'routine' : kind];
}

/**
 * With null in the list, an unknown niche gets the general word too.
 */
const WITH_COACH: (NicheKey | null)[] = [
  null,
  'other',
  'fitness',
  'sports',
  'health_nutrition',
  'wellness',
  'beauty',
];

/** What the one who leads a program is called here. */
export function useCoachWord() {
  const niche = useCurrentNiche();
  const example = useNicheExample();
  const { coachWord } = useStrings().programs;
  return WITH_COACH.includes(niche) ? coachWord : example('teacher');
}
