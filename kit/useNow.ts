import { useEffect, useState } from 'react';

/** The current time, renewed every `period` milliseconds. */
export function useNow(period = 30_000) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const clock = setInterval(() => setNow(Date.now()), period);
    return () => clearInterval(clock);
  }, [period]);
  return now;
}
