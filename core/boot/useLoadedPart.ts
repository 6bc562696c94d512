import { useEffect, useState } from 'react';

import { keepTrying } from './keepTrying';

const loadedBefore = new WeakMap<() => Promise<unknown>, { part: unknown }>();

/**
 * A rarely seen part of the app that is downloaded, with its texts, when it is first wanted. Without network it
 * stays away and comes as soon as it can, where a lazy component would take the whole app down with it. Drawn again
 * elsewhere, it is there at once.
 */
export function useLoadedPart<Part>(wanted: boolean, load: () => Promise<Part>): Part | null {
  const [known] = useState(() =>
    wanted ? (loadedBefore.get(load) as { part: Part } | undefined) : undefined,
  );
  const [loaded, setLoaded] = useState(known ?? null);
  const missing = wanted && !loaded;
  useEffect(() => {
    if (!missing) return undefined;
    return keepTrying(load, (part) => {
      loadedBefore.set(load, { part });
      setLoaded({ part });
    });
  }, [missing, load]);
  useEffect(() => {
    // On a weak network it may have come without its Hindi, which is asked for again.
    if (known) load().catch(() => undefined);
  }, [known, load]);
  return loaded && loaded.part;
}
