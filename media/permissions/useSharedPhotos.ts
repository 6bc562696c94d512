import { useEffect, useState } from 'react';

import { sharedPhotos } from './sharedPhotos';

type Shared = Awaited<ReturnType<typeof sharedPhotos>>;

/** The newest photos that the person shares; nothing until they are read. */
export function useSharedPhotos(wanted: boolean): Shared | undefined {
  const [shared, setShared] = useState<Shared>();
  useEffect(() => {
    if (!wanted) return undefined;
    let isOpen = true;
    void sharedPhotos().then((found) => isOpen && setShared(found));
    return () => {
      isOpen = false;
    };
  }, [wanted]);
  return shared;
}
