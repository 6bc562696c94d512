import { useEffect, useRef } from 'react';

/** For work of which only the newest counts: `begin` ends the one before, as `stop` and leaving the page do. */
export function useNewest() {
  const running = useRef<AbortController | null>(null);
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
      running.current?.abort();
    };
  }, []);
  return {
    stop: () => running.current?.abort(),
    /** Aborted at once when the page is gone already. */
    begin() {
      running.current?.abort();
      running.current = new AbortController();
      if (!isHere.current) running.current.abort();
      return running.current.signal;
    },
  };
}
