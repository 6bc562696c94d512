import { useEffect, useState } from 'react';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { useTimely } from '@/core/clock/useTimely';
import { listOf } from '@/core/posts/payloadFields';
import { PERSONAL_MARKS } from '@/core/session/personalMarks';
import { storage } from '@/device/storage/storage';

/** What belongs to one storage key. `own` holds the steps pressed on this card, which count over `stored`. */
interface Ticks {
  key: string | null;
  stored: boolean[] | null;
  own: Record<number, boolean>;
}

const fresh = (key: string | null): Ticks => ({ key, stored: null, own: {} });

/** The steps of a routine that the reader has ticked today. Without a key they last as long as the card. */
export function useTicks(stepsKey: string | null | undefined, steps: number) {
  const day = useTimely(indiaDate);
  const key = stepsKey ? `${PERSONAL_MARKS.routineTicks}${stepsKey}.${day}` : null;
  const [ticks, setTicks] = useState(() => fresh(key));
  if (ticks.key !== key) setTicks(fresh(key));

  useEffect(() => {
    if (!key) return;
    void storage
      .get(key)
      .then((text) => listOf(JSON.parse(text ?? '[]')).map((tick) => tick === true))
      .catch(() => [])
      .then((stored) => setTicks((now) => (now.key === key ? { ...now, stored } : now)));
  }, [key]);

  const done = Array.from({ length: steps }, (_, at) => ticks.own[at] ?? ticks.stored?.[at] ?? false);

  // Writing waits for the read, or an early tick would wipe out the stored ones.
  const toStore = ticks.stored && Object.keys(ticks.own).length ? JSON.stringify(done) : null;
  useEffect(() => {
    if (key && toStore) storage.set(key, toStore).catch(() => {});
  }, [key, toStore]);

  return {
    done,
    count: done.filter(Boolean).length,
    toggle: (at: number) =>
      setTicks((now) => ({ ...now, own: { ...now.own, [at]: !(now.own[at] ?? now.stored?.[at]) } })),
  };
}
