import { type Ref, useLayoutEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

/** A card that leaves while it has the keys hands them to the next one: to the card, not to one of its buttons. */
export function useHandsOnKeys(): Ref<ViewInstance> | undefined {
  const card = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const here = card.current;
    let hadKeys = false;
    const follow = ({ type }: FocusEvent) => {
      hadKeys = type === 'focusin';
    };
    here?.addEventListener('focusin', follow);
    here?.addEventListener('focusout', follow);
    return () => {
      // A button that waits for the answer is switched off, and loses the keys to the page without an event.
      const { activeElement, body } = document;
      if (!here || !hadKeys || (activeElement !== body && !here.contains(activeElement))) return;
      const next = [...document.querySelectorAll<HTMLElement>('article')].find(
        (each) => here.compareDocumentPosition(each) === Node.DOCUMENT_POSITION_FOLLOWING,
      );
      if (next) next.tabIndex = -1;
      next?.focus();
    };
  }, []);
  return card as unknown as Ref<ViewInstance>;
}
