import { useEffect, useState } from 'react';

import type { FeatherName } from './feather';

type Paths = Readonly<Partial<Record<string, string>>>;
let loaded: Paths | null = null;

/** The path of an icon that the kit did not draw itself; nothing until that set has loaded. */
export function useFeather(name: string | null): string | undefined {
  const [paths, setPaths] = useState(loaded);
  const isMissing = name !== null && !paths;
  useEffect(() => {
    if (!isMissing) return undefined;
    let isShown = true;
    import('./feather').then(
      ({ FEATHER }: { FEATHER: Record<FeatherName, string> }) => {
        loaded = FEATHER;
        if (isShown) setPaths(FEATHER);
      },
      // Offline before the set was ever loaded: the icon's place stays empty.
      () => undefined,
    );
    return () => {
      isShown = false;
    };
  }, [isMissing]);
  return name !== null && paths && Object.hasOwn(paths, name) ? paths[name] : undefined;
}
