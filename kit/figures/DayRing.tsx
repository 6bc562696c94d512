/*
 * Turns a day count into the share, label and captions of a ring. The day is held between 0 and
 * `days`: day 9 of 7 reads 7 and fills the ring.
 */
import { useStrings } from '@/core/locale/useStrings';

import { RingProgress } from './RingProgress';
import type { RingSize } from './ringRest';

/** How far a day-by-day activity has got. */
export function DayRing({ day, days, size }: { day: number; days: number; size?: RingSize }) {
  const words = useStrings().dayRing;
  const shown = Math.min(days, Math.max(0, day));
  // Zero days give a share of 0, where 0 / 0 would be NaN.
  return (
    <RingProgress
      value={days ? shown / days : 0}
      label={String(shown)}
      size={size}
      top={words.day}
      sub={words.of(days)}
      accessibilityLabel={words.a11y(shown, days)}
    />
  );
}
