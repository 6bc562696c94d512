import { useEffect } from 'react';
import { create } from 'zustand';

const usePlaces = create<{ tops: readonly { top: number }[] }>(() => ({ tops: [] }));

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
