import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native';

/** What stays in sight above the comment. */
const ABOVE = 96;

/** Brings one comment into view as soon as it is laid out, once. */
export function useScrollToComment(commentId: string | null) {
  const list = useRef<ScrollViewInstance>(null);
  const cardTop = useRef(0);
  const hasScrolled = useRef(false);
  return {
    list,
    onCard: ({ nativeEvent }: LayoutChangeEvent) => void (cardTop.current = nativeEvent.layout.y),
    onLine: (id: string) => (event: LayoutChangeEvent) => {
      if (id !== commentId || hasScrolled.current) return;
      hasScrolled.current = true;
      const { y } = event.nativeEvent.layout;
      requestAnimationFrame(() =>
        list.current?.scrollTo({ y: Math.max(0, cardTop.current + y - ABOVE), animated: false }),
      );
    },
  };
}
