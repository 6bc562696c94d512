import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

/** Nobody reads what has come up under their thumb, and decides, sooner. */
const READ_MS = 700;

interface StillRowsProps {
  /** What lies here, from the top, by its ids. */
  rows: readonly string[] | undefined;
  children: ReactNode;
}

/**
 * Around lists in which colleagues decide, too, by a tap: once rows have moved, a thumb on its way would decide about
 * another one, so that for a moment no tap counts. What joins below moves nothing.
 */
export function StillRows({ rows = [], children }: StillRowsProps) {
  const now = rows.join();
  const [read, setRead] = useState(now);
  useEffect(() => {
    const waiting = setTimeout(setRead, READ_MS, now);
    return () => clearTimeout(waiting);
  }, [now]);
  return <View style={{ pointerEvents: now.startsWith(read) ? 'auto' : 'none' }}>{children}</View>;
}
