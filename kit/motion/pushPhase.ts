import { createContext, useContext, useEffect, useState } from 'react';

/** How far the slide of a pushed screen has got: what is heavy waits for its end. */
export interface PushPhase {
  sliding: () => boolean;
  /** Calls back once the screen is in its place, at once when it is already. Gives what calls it off. */
  whenSettled: (callback: () => void) => () => void;
}

const nothing = () => undefined;

/** The phase of a screen that was not pushed. */
export const STILL: PushPhase = {
  sliding: () => false,
  whenSettled: (callback) => {
    callback();
    return nothing;
  },
};

export function createPushPhase(): PushPhase & { settle: () => void } {
  let sliding = true;
  const waiting = new Set<() => void>();
  return {
    sliding: () => sliding,
    whenSettled: (callback) => {
      if (!sliding) return STILL.whenSettled(callback);
      const call = () => callback();
      waiting.add(call);
      return () => void waiting.delete(call);
    },
    settle: () => {
      sliding = false;
      const callbacks = [...waiting];
      waiting.clear();
      for (const callback of callbacks) callback();
    },
  };
}

/** A stack gives each pushed screen its phase. */
export const PushPhaseContext = createContext(STILL);

export const usePushPhase = () => useContext(PushPhaseContext);

/** False while the screen slides in. */
export function useAfterPush() {
  const phase = usePushPhase();
  const [settled, setSettled] = useState(() => !phase.sliding());
  useEffect(() => (settled ? undefined : phase.whenSettled(() => setSettled(true))), [phase, settled]);
  return settled;
}
