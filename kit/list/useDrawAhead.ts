import { useRef, useState } from 'react';
import { Platform } from 'react-native';

import { noteWarmActivity } from '@/core/warm/warmQueue';

const IN_STORE = Platform.OS === 'web' ? 500 : 250;
const IN_MOTION = Platform.OS === 'web' ? 300 : 250;
/** A list that only finds its first place reports a few steps too. */
const STEPS = 20;

/**
 * How far beyond the display rows are drawn. A list opens with what is in sight; then it fills its store for the first
 * pull. A browser has less of it once the list is being scrolled: it paints every row that is there, for every
 * frame.
 */
export function useDrawAhead() {
  const [distance, setDistance] = useState(0);
  const steps = useRef(0);
  const noteScroll = () => {
    // Drawing a tab ahead takes a slow phone longer than a frame: it waits until the list stands still.
    noteWarmActivity();
    steps.current += 1;
    if (steps.current === STEPS) setDistance(IN_MOTION);
  };
  const fill = () => setDistance((now) => now || IN_STORE);
  return { distance, noteScroll, fill };
}
