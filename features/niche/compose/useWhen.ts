import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';

import { parseLocalDateTime } from '@/core/format/parseLocalDateTime';

/** When a post goes out; null is now. The address may bring a planned time as `at`. */
export function useWhen() {
  const planned = parseLocalDateTime(useLocalSearchParams<{ at?: string }>().at);
  const [at, setAt] = useState(planned);
  const [isPicking, setPicking] = useState(false);
  return {
    at,
    isPicking,
    setPicking,
    pick(time: Date | null) {
      setAt(time?.toISOString() ?? null);
      setPicking(false);
    },
    /** The time of a draft that comes back, unless the page was opened for another one. */
    restore: (kept: string | null) => setAt((now) => now ?? kept),
  };
}

export type When = ReturnType<typeof useWhen>;
