import { useEffect, useState } from 'react';

import { loadEnglish } from '@/strings/english';

/**
 * A rarely seen part of the app that is downloaded, with its texts, when it is first wanted. Without network it
 * stays away and is tried again the next time, where a lazy component would take the whole app down with it.
 */
export function useLoadedPart<Part>(wanted: boolean, load: () => Promise<Part>): Part | null {
  const [loaded, setLoaded] = useState<{ part: Part } | null>(null);
  const missing = wanted && !loaded;
  useEffect(() => {
    if (missing)
      Promise.all([load(), loadEnglish()]).then(
        ([part]) => setLoaded({ part }),
        () => undefined,
      );
  }, [missing, load]);
  return loaded && loaded.part;
}
