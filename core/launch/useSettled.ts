import { useEffect, useState } from 'react';

import { afterInteractions } from './interactions';

/** Turns true a while after everything has come to rest, and stays true. */
export function useSettled(active: boolean, ms = 900) {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    if (!active || settled) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopWaiting = afterInteractions(() => {
      timer = setTimeout(() => setSettled(true), ms);
    });
    return () => {
      stopWaiting();
      clearTimeout(timer);
    };
  }, [active, ms, settled]);
  return settled;
}
