import { createContext } from 'react';

import { useHeaderShift } from '@/kit/layout/headerShift';

interface GlowSlot {
  routeKey: string;
  routeName: string;
  /** Where the glow begins until the header has been measured. */
  seed: number;
}

/** The screen whose header the glow begins below. */
export const GlowSlotContext = createContext<GlowSlot | null>(null);

/** Its own header, else that of the same kind of screen seen before, else a guess. */
export const useGlowShift = (slot: GlowSlot | null) =>
  useHeaderShift(({ byKey, byName }) =>
    slot ? (byKey[slot.routeKey] ?? byName[slot.routeName] ?? slot.seed) : 0,
  );
