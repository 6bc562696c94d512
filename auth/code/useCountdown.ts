import { useEffect, useState } from 'react';

/** Whole seconds until a moment (in milliseconds); 0 once it has passed. */
export function useCountdown(until: number) {
  const [now, setNow] = useState(Date.now);
  const left = Math.max(0, Math.ceil((until - now) / 1000));
  useEffect(() => {
    if (left === 0) return undefined;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [left]);
  return left;
}
