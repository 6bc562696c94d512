import { useEffect, useEffectEvent, useState } from 'react';

import { PAY_PLATFORM } from '@/device/pay/payPlatform';

import { within } from './playConnection';
import { restorePlayPurchases } from './restorePlayPurchases';

const EVERY_MS = 10_000;
const FIRST_LOOK_MS = 3000;

/**
 * Hands in a Play purchase that was pending, or did not reach the server: once when its page opens, as it may be one of
 * an earlier visit, and again and again while the page waits for it. Until it answers true, nothing new is to be paid.
 */
export function useLateRestore(isAwaited: boolean, onRestored: (productId: string) => void) {
  const [hasLooked, setLooked] = useState(PAY_PLATFORM !== 'android');
  const tell = useEffectEvent(onRestored);
  useEffect(() => {
    if (PAY_PLATFORM !== 'android') return undefined;
    const look = () => restorePlayPurchases((productId) => tell(productId));
    void within(FIRST_LOOK_MS, look(), 0).then(() => setLooked(true));
    if (!isAwaited) return undefined;
    const timer = setInterval(() => void look(), EVERY_MS);
    return () => clearInterval(timer);
  }, [isAwaited]);
  return hasLooked;
}
