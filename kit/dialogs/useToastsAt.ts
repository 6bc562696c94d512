import { useEffect, useState } from 'react';
import { create } from 'zustand';

import { useScreenFocused } from '@/core/realtime/useScreenFocused';

interface Places {
  tops: readonly { top: number }[];
  bars: readonly { height: number }[];
}

const usePlaces = create<Places>(() => ({ tops: [], bars: [] }));

/** How far from the window's top toasts stand now; nothing while they stand at its bottom. */
export const useToastTop = () => usePlaces(({ tops }) => tops.at(-1)?.top);

/** For what needs the bottom of the window, as a chat and a sheet do: toasts stand at `top` meanwhile. */
export function useToastsAt(top: number | null) {
  useEffect(() => {
    if (top === null) return undefined;
    const place = { top };
    usePlaces.setState(({ tops }) => ({ tops: [...tops, place] }));
    return () => usePlaces.setState(({ tops }) => ({ tops: tops.filter((other) => other !== place) }));
  }, [top]);
}

/** How much of the window's foot the page in front needs for its main buttons. */
export const useBarBelowToasts = () =>
  usePlaces(({ bars }) => Math.max(0, ...bars.map(({ height }) => height)));

/** For a bar at the foot of a page: toasts stand above it. It tells its height. */
export function useToastsAbove() {
  const [height, setHeight] = useState(0);
  const isFocused = useScreenFocused();
  useEffect(() => {
    if (!height || !isFocused) return undefined;
    const bar = { height };
    usePlaces.setState(({ bars }) => ({ bars: [...bars, bar] }));
    return () => usePlaces.setState(({ bars }) => ({ bars: bars.filter((other) => other !== bar) }));
  }, [height, isFocused]);
  return setHeight;
}
