import { useRef } from 'react';
import type { ScrollViewInstance, ViewInstance } from 'react-native';

import { onHand } from '@/kit/list/onHand';

/** What stays in sight above the comment. */
const ABOVE = 96;
/** So long after it has appeared, pictures and fresher comments may still push it away. */
const FOLLOW_MS = 3000;

/** Brings one comment into view, and keeps it there while the page is still filling, until a hand takes over. */
export function useScrollToComment() {
  const list = useRef<ScrollViewInstance>(null);
  const line = useRef<ViewInstance>(null);
  const until = useRef<number>(null);

  const end = () => void (until.current = 0);
  function follow() {
    const page = list.current?.getInnerViewRef();
    if (!page || !line.current) return;
    const now = Date.now();
    if (until.current === null) {
      until.current = now + FOLLOW_MS;
      onHand(list.current?.getScrollableNode(), end);
    }
    if (now > until.current) return;
    line.current.measureLayout(page, (_x, y) =>
      list.current?.scrollTo({ y: Math.max(0, y - ABOVE), animated: false }),
    );
  }

  return {
    scroller: {
      ref: list,
      onLayout: follow,
      onContentSizeChange: follow,
      onTouchMove: end,
    },
    line: { ref: line, onLayout: follow },
  };
}
