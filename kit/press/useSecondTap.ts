import { useEffect, useRef } from 'react';

import { isSecondTap } from './secondTap';

/**
 * For what acts where something else acted a moment ago, as "Mark as shipped" after "Mark as packed": asked at each
 * press, it tells whether that is only the thumb's second tap. A button whose words change is a new one.
 */
export function useSecondTap(words: string) {
  // Figures that run do not make it a new one.
  const meaning = words.replaceAll(/\d/g, '');
  const shown = useRef({ meaning: '', since: 0 });
  useEffect(() => {
    shown.current = { meaning, since: Date.now() };
  }, [meaning]);
  return () => isSecondTap(shown.current.since);
}
