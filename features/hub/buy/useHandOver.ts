import { useLayoutEffect, useRef } from 'react';

import type { BuySections } from './BuySection';

const EVERY_MS = 250;

/** Passes on a change of `known` or `refreshing` at once, all others at a calm pace, and always the last one. */
export function useHandOver(buy: BuySections, onBuy: (buy: BuySections) => void) {
  const last = useRef<{ at: number; buy: BuySections }>(null);

  useLayoutEffect(() => {
    const handOver = () => {
      last.current = { at: Date.now(), buy };
      onBuy(buy);
    };
    const before = last.current;
    const isNews = before?.buy.known !== buy.known || before.buy.refreshing !== buy.refreshing;
    // A clock that was set back must not hold the page for longer than one turn.
    const rest = before && !isNews ? Math.min(EVERY_MS, before.at + EVERY_MS - Date.now()) : 0;
    if (rest <= 0) return handOver();
    const timer = setTimeout(handOver, rest);
    return () => clearTimeout(timer);
  }, [buy, onBuy]);
}
