import { useEffect, useState } from 'react';

import { keepTrying } from '@/core/boot/keepTrying';

type Paths = Readonly<Partial<Record<string, string>>>;
let loaded: Paths | null = null;
const load = () => import('./feather');

/** The path of an icon that the kit did not draw itself; nothing until that set has loaded. */
export function useFeather(name: string | null): string | undefined {
  const [paths, setPaths] = useState(loaded);
  const isMissing = name !== null && !paths;
  useEffect(() => {
    if (!isMissing) return undefined;
    return keepTrying(load, ({ FEATHER }) => setPaths((loaded = FEATHER)));
  }, [isMissing]);
  return name !== null && paths && Object.hasOwn(paths, name) ? paths[name] : undefined;
}
