import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';

import { onHand } from './onHand';

/** By then rows, pictures and the bars around the list have their sizes. */
const SETTLED_MS = 2500;
const SAME_PLACE = 4;

/**
 * Holds a list at a place while its rows are measured, more of them come, and the library scrolls by itself.
 * A hand on the list ends that at once.
 */
export function useHeldPlace<Row>(list: RefObject<FlashListRef<Row> | null>) {
  const held = useRef<{ offset: () => number | undefined; until: number }>(null);
  const keptAt = useRef(0);
  const wasTouched = useRef(false);

  const isHeld = () => held.current !== null && Date.now() < held.current.until;
  const release = () => {
    held.current = null;
  };
  const touch = () => {
    wasTouched.current = true;
    release();
  };
  useEffect(() => onHand(list.current?.getScrollableNode(), touch));

  /** Call it whenever the list has moved or changed. */
  const keep = () => {
    const offset = isHeld() ? held.current?.offset() : undefined;
    if (offset === undefined) return;
    keptAt.current = Math.max(0, offset);
    list.current?.scrollToOffset({ offset: keptAt.current, animated: false });
  };
  const hold = (offset: () => number | undefined) => {
    held.current = { offset, until: Date.now() + SETTLED_MS };
    keep();
  };
  /** Rows that come late would move the list again: it is held anew if it still stands at its place. */
  const renew = (offsetNow: number) => {
    if (held.current && (isHeld() || Math.abs(offsetNow - keptAt.current) < SAME_PLACE))
      hold(held.current.offset);
  };
  return { hold, keep, renew, release, touch, isHeld, wasTouched: () => wasTouched.current };
}
