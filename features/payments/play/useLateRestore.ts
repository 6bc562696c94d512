import { useEffect, useEffectEvent } from 'react';

import { restorePlayPurchases } from './restorePlayPurchases';

const EVERY_MS = 10_000;

/** While a page waits for a Play purchase that was pending, or did not reach the server: keeps handing it in. */
export function useLateRestore(wanted: boolean, onRestored: (productId: string) => void) {
  const tell = useEffectEvent(onRestored);
  useEffect(() => {
    if (!wanted) return undefined;
    const timer = setInterval(() => void restorePlayPurchases((productId) => tell(productId)), EVERY_MS);
    return () => clearInterval(timer);
  }, [wanted]);
}
