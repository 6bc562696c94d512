import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * One function for the life of a component, which calls the newest `run`. Given to many rows, it does not have them
 * all drawn again. For what is pressed or reported; not to be called while drawing.
 */
export function useSteady<Given extends unknown[], Answer>(run: (...given: Given) => Answer) {
  const newest = useRef(run);
  useInsertionEffect(() => {
    newest.current = run;
  }, [run]);
  return useCallback((...given: Given) => newest.current(...given), []);
}
