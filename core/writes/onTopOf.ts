import { sameValue } from './sameValue';

interface Edit<Values> {
  /** What the form was filled with. */
  opened: Values;
  /** What it holds now. */
  typed: Values;
  /** Fields that only make sense side by side, as a start and an end: who changes one has seen the others. */
  together?: readonly (readonly (keyof Values)[])[];
}

/**
 * What a form saves: the record as it stands now, and on top of it only what was changed here. A colleague may have
 * changed another field while the form was open.
 */
export function onTopOf<Values extends object>(now: Values, { opened, typed, together = [] }: Edit<Values>) {
  const keys = Object.keys({ ...opened, ...typed }) as (keyof Values)[];
  const touched = new Set(keys.filter((key) => !sameValue(opened[key], typed[key])));
  for (const group of together)
    if (group.some((key) => touched.has(key))) group.forEach((key) => touched.add(key));
  const mine = Object.fromEntries([...touched].map((key) => [key, typed[key]]));
  return { ...now, ...mine } as Values;
}
