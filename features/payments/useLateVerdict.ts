import { useEffect, useEffectEvent } from 'react';

import type { PaidFor } from './Checkout';
import { verdictOn } from './payAndSettle';
import { POLL_MS } from './waits';

const SLOWEST_MS = 15_000;

/** Goes on asking about an unconfirmed payment for as long as its page is there, ever more slowly. */
export function useLateVerdict(paidFor: PaidFor | null, onVerdict: (verdict: 'paid' | 'failed') => void) {
  const tell = useEffectEvent(onVerdict);
  useEffect(() => {
    if (!paidFor) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    const lookIn = (ms: number) => {
      timer = setTimeout(async () => {
        const verdict = await verdictOn(paidFor, 0).catch(() => null);
        if (isOver) return;
        if (verdict) tell(verdict);
        else lookIn(Math.min(ms * 1.3, SLOWEST_MS));
      }, ms);
    };
    lookIn(POLL_MS);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [paidFor]);
}
