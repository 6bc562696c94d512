import { useRef, useState } from 'react';
import { Platform } from 'react-native';

const AT_FIRST = Platform.OS === 'web' ? 500 : 250;
const IN_MOTION = 250;
/** A list that only finds its first place reports a few steps too. */
const STEPS = 20;

/**
 * How far beyond the display rows are drawn. A browser has more in store for the first pull, and less once the list
 * is being scrolled: it paints every row that is there, for every frame.
 */
export function useDrawAhead() {
  const [distance, setDistance] = useState(AT_FIRST);
  const steps = useRef(0);
  const noteScroll = () => {
    steps.current += 1;
    if (steps.current === STEPS) setDistance(IN_MOTION);
  };
  return { distance, noteScroll };
}
