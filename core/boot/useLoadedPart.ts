import { useEffect, useState } from 'react';

import { keepTrying } from './keepTrying';

const loadedBefore = new WeakMap<() => Promise<unknown>, { part: unknown }>();

/**
 * A rarely seen part of the app that is downloaded, with its texts, when it is first wanted. Without network it
 * stays away and comes as soon as it can, where a lazy component would take the whole app down with it. Drawn again
 * elsewhere, it is there at once.
 */
export function useLoadedPart<Part>(wanted: boolean, load: () => Promise<Part>): Part | null {
  const [loaded, setLoaded] = useState(() =>
    wanted ? ((loadedBefore.get(load) as { part: Part } | undefined) ?? null) : null,
  );
  const missing = wanted && !loaded;
  useEffect(() => {
    if (!missing) return undefined;
    return keepTrying(load, (part) => {
      loadedBefore.set(load, { part });
      setLoaded({ part });
    });
  }, [missing, load]);
  return loaded && loaded.part;
}
