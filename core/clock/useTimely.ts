import { useSyncExternalStore } from 'react';

import { onBeat } from './onBeat';
import { platformTime } from './platformTime';

export const USUAL_BEAT_MS = 30_000;

const onUsualBeat = (hear: () => void) => onBeat(USUAL_BEAT_MS, hear);

/** What holds now, such as "5 min" or whether something is over. Its component is drawn again only when that changes. */
export const useTimely = <Now extends string | number | boolean | null | undefined>(
  read: (now: number) => Now,
): Now => useSyncExternalStore(onUsualBeat, () => read(platformTime()));

const day = { from: 0, to: 0 };

function momentOfToday() {
  const now = platformTime();
  if (now < day.from || now >= day.to) {
    day.from = now;
    day.to = new Date(now).setHours(24, 0, 0, 0);
  }
  return day.from;
}

/**
 * A moment of today, often hours ago, for words such as "Yesterday": what ends or opens at its hour needs `useTimely`.
 * It becomes another one when a new day begins where this phone is.
 */
export const useDay = () => useSyncExternalStore(onUsualBeat, momentOfToday);
