import { createContext, use } from 'react';

import type { PressProps } from './pressFeel';

export const HOLD_MS = 320;

/** What holding does anywhere on a thing that has controls of its own, as a post has. */
export const HeldAsOne = createContext<(() => void) | undefined>(undefined);

/** A control takes the touch from what it stands in: it hands a hold on, unless it has a use for it. */
export function useHoldAround({ onLongPress }: Pick<PressProps, 'onLongPress'>) {
  const hold = onLongPress ? undefined : use(HeldAsOne);
  return hold && { onLongPress: hold, delayLongPress: HOLD_MS };
}
