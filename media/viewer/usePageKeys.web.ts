import { useEffect, useEffectEvent } from 'react';

import type { PageKeys } from './usePageKeys';

/** Turns the pages by the arrow keys. A player that has the focus keeps them for itself. */
export function usePageKeys({ before, after }: PageKeys) {
  const press = useEffectEvent((event: KeyboardEvent) => {
    const turn = { ArrowLeft: before, ArrowRight: after }[event.key];
    if (!turn || event.target instanceof HTMLMediaElement) return;
    event.preventDefault();
    turn();
  });
  useEffect(() => {
    const listen = (event: KeyboardEvent) => press(event);
    document.addEventListener('keydown', listen);
    return () => document.removeEventListener('keydown', listen);
  }, []);
}
