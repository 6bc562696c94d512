import { type Ref, useEffect, useEffectEvent, useRef } from 'react';
import type { ViewInstance } from 'react-native';

const windows = '[role=dialog][aria-modal=true]';

/** For a panel in a page: it takes the focus, and Escape closes it unless a window lies over it. */
export function useEscape(close: () => void): Ref<ViewInstance> | undefined {
  const panel = useRef<HTMLElement>(null);
  const onKey = useEffectEvent((event: KeyboardEvent) => {
    const top = [...document.querySelectorAll(windows)].at(-1);
    if (event.key !== 'Escape' || top !== panel.current) return;
    // A window around the panel stays.
    event.stopImmediatePropagation();
    close();
  });
  useEffect(() => {
    const before = document.activeElement;
    if (!panel.current?.contains(before)) panel.current?.focus({ preventScroll: true });
    const listen = (event: KeyboardEvent) => onKey(event);
    window.addEventListener('keyup', listen, true);
    return () => {
      window.removeEventListener('keyup', listen, true);
      if (before instanceof HTMLElement) before.focus({ preventScroll: true });
    };
  }, []);
  return panel as unknown as Ref<ViewInstance>;
}
