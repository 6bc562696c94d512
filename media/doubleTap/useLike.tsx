import { useState } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';

const OneBurst = lazyPart(async () => (await import('./OneBurst')).OneBurst);

/** A double tap that may give a heart, and the heart that then swells up over the picture. */
export function useLike(onDoubleTap: (() => unknown) | undefined) {
  const [given, setGiven] = useState(0);
  return {
    like: onDoubleTap && (() => onDoubleTap() === true && setGiven((count) => count + 1)),
    heart: given > 0 ? <OneBurst key={given} /> : null,
  };
}
