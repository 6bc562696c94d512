import { useEffect, useState } from 'react';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { useTimely } from '@/core/clock/useTimely';
import { listOf } from '@/core/posts/payloadFields';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { storage } from '@/device/storage/storage';

/** What belongs to one storage key. `own` holds the steps pressed on this card, which count over `stored`. */
interface Ticks {
  key: string | null;
  stored: string[] | null;
  own: Partial<Record<string, boolean>>;
}

const fresh = (key: string | null): Ticks => ({ key, stored: null, own: {} });

/** A tick belongs to its words: a step that is corrected or comes between is still to do. Some steps stand there twice. */
const namesOf = (steps: readonly string[]) =>
  steps.map((step, at) => `${steps.slice(0, at).filter((before) => before === step).length} ${step}`);

/** The steps of a routine that the reader has ticked today. Without a key they last as long as the card. */
export function useTicks(stepsKey: string | null | undefined, steps: readonly string[]) {
  const day = useTimely(indiaDate);
  const key = stepsKey ? `${PERSONAL_MARKS.routineTicks}${stepsKey}.${day}` : null;
  const [ticks, setTicks] = useState(() => fresh(key));
  if (ticks.key !== key) setTicks(fresh(key));

  useEffect(() => {
    if (!key) return;
    void storage
      .get(key)
      .then((text) => listOf(JSON.parse(text ?? '[]')).map(String))
      .catch(() => [])
      .then((stored) => setTicks((now) => (now.key === key ? { ...now, stored } : now)));
  }, [key]);

  const names = namesOf(steps);
  const isDone = (name: string, { own, stored }: Ticks) => own[name] ?? stored?.includes(name) ?? false;
  const done = names.map((name) => isDone(name, ticks));

  // Writing waits for the read, or an early tick would wipe out the stored ones.
  const toStore =
    ticks.stored && Object.keys(ticks.own).length ? JSON.stringify(names.filter((_, at) => done[at])) : null;
  useEffect(() => {
    if (key && toStore) storage.set(key, toStore).catch(() => {});
  }, [key, toStore]);

  return {
    done,
    count: done.filter(Boolean).length,
    toggle(at: number) {
      const name = names[at]!;
      setTicks((now) => ({ ...now, own: { ...now.own, [name]: !isDone(name, now) } }));
    },
  };
}
