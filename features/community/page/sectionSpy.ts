import type { ScrollViewInstance } from 'react-native';
import { createStore } from 'zustand';

import { prefersReducedMotion } from '@/kit/motion/reducedMotion';

import type { HighlightItem } from '../header/Highlights';
import { FOLD_AT, foldsAt } from '../header/useFoldingHeader';

export const CHATS = 'chats';

/** Until the pinned header has been drawn once. */
const USUAL_COVER = 111;
/** How far below the pinned header, and above the window's foot, a section counts as the one being read. */
const TOP_ALLOWANCE = 24;
const BOTTOM_ALLOWANCE = 48;
const KEEP_MARGIN = 32;
const DRIFT = 4;
const SETTLE_MS = { animated: 600, instant: 150 };

/** A block of the page below its chats. One with a chip is a section that can be selected. */
export interface PageBlock {
  key: string;
  chip?: Pick<HighlightItem, 'label' | 'icon' | 'tone'>;
}

interface SpyState {
  selected: string;
  folded: boolean;
  /** Null until it is known what the community offers. */
  blocks: PageBlock[] | null;
}

interface Metrics {
  y: number;
  height: number;
  view: number;
}

/** Just under the header; during the last half window it travels down, so that short last sections get their turn. */
function probeLine({ y, height, view }: Metrics, cover: number) {
  const maxY = Math.max(0, height - view);
  const tail = Math.min(maxY, view / 2);
  const progress = tail > 0 ? Math.min(1, Math.max(0, (y - (maxY - tail)) / tail)) : 0;
  const room = Math.max(0, view - BOTTOM_ALLOWANCE - 24 - cover - TOP_ALLOWANCE);
  return y + cover + TOP_ALLOWANCE + progress * room;
}

/**
 * Follows the scroll of a community's page and jumps within it. It lives outside React: scrolling and measuring
 * draw nothing, and only the header hears of a new section.
 */
export function createSectionSpy(statusInset: number) {
  const store = createStore<SpyState>(() => ({ selected: CHATS, folded: false, blocks: null }));
  const heights = new Map<string, number>();
  const metrics: Metrics = { y: 0, height: 0, view: 0 };
  let cover = statusInset + USUAL_COVER;
  let scroller: Pick<ScrollViewInstance, 'scrollTo'> | null = null;
  /** Runs while a jump is under way. */
  let settleTimer: ReturnType<typeof setTimeout> | undefined;
  let settledAt: number | null = null;
  let frame: number | null = null;
  let awaited: string | null = null;

  /** A browser tells only of new sizes, not of new places: tops are added up from heights. */
  function sectionTops() {
    const tops = new Map([[CHATS, 0]]);
    let top = heights.get(CHATS);
    for (const { key, chip } of store.getState().blocks ?? []) {
      const height = heights.get(key);
      if (top === undefined || height === undefined) break;
      if (chip) tops.set(key, top);
      top += height;
    }
    return tops;
  }

  function change(next: { selected: string } | { folded: boolean }) {
    const { selected, folded } = store.getState();
    if ('selected' in next ? next.selected !== selected : next.folded !== folded) store.setState(next);
  }

  function spy() {
    frame = null;
    const { selected, folded } = store.getState();
    change({ folded: foldsAt(metrics.y, folded) });
    if (settleTimer !== undefined) return;
    if (settledAt !== null && Math.abs(metrics.y - settledAt) < DRIFT) return;
    // The person has moved the page; a mouse wheel begins no drag.
    letGo();
    const tops = sectionTops();
    const probe = probeLine(metrics, cover);
    const [candidate, candidateTop] = [...tops].findLast(([, top]) => top <= probe) ?? [CHATS, 0];
    const selectedTop = tops.get(selected) ?? 0;
    const stays = selectedTop > candidateTop && probe >= selectedTop - KEEP_MARGIN;
    if (!stays) change({ selected: candidate });
  }

  function settleIn(ms: number) {
    clearTimeout(settleTimer);
    settleTimer = setTimeout(() => {
      settleTimer = undefined;
      settledAt = metrics.y;
    }, ms);
  }

  function letGo() {
    clearTimeout(settleTimer);
    settleTimer = undefined;
    settledAt = null;
    awaited = null;
  }

  function scrollToSection(key: string, animated: boolean) {
    change({ selected: key });
    settleIn(animated ? SETTLE_MS.animated : SETTLE_MS.instant);
    const { height, view } = metrics;
    const wanted = Math.max(0, (sectionTops().get(key) ?? 0) - cover - 4);
    const y = height > 0 && view > 0 ? Math.min(wanted, Math.max(0, height - view)) : wanted;
    if (y >= FOLD_AT) change({ folded: true });
    scroller?.scrollTo({ y, animated });
  }

  /** What stands above a section may still grow: the page follows it until the person moves. */
  function followAwaited() {
    if (awaited && sectionTops().has(awaited)) scrollToSection(awaited, false);
  }

  return {
    store,
    letGo,
    attach: (view: typeof scroller) => void (scroller = view),
    jump(key: string, animated = true) {
      awaited = null;
      scrollToSection(key, animated && !prefersReducedMotion());
    },
    /** For the section that a link names, which is not drawn yet. */
    jumpOnceMeasured(key: string) {
      awaited = key;
      followAwaited();
    },
    onScroll(now: Metrics) {
      Object.assign(metrics, now);
      if (settleTimer !== undefined) settleIn(SETTLE_MS.instant);
      frame ??= requestAnimationFrame(spy);
    },
    setBlocks(blocks: PageBlock[] | null) {
      if (JSON.stringify(blocks) === JSON.stringify(store.getState().blocks)) return;
      store.setState({ blocks });
      followAwaited();
    },
    setHeight(key: string, height: number) {
      if (heights.get(key) === Math.round(height)) return;
      heights.set(key, Math.round(height));
      followAwaited();
    },
    setSize(size: Partial<Pick<Metrics, 'height' | 'view'>>) {
      Object.assign(metrics, size);
      followAwaited();
    },
    setCover: (height: number) => void (cover = height),
    stop() {
      letGo();
      if (frame !== null) cancelAnimationFrame(frame);
      frame = null;
    },
  };
}

export type SectionSpy = ReturnType<typeof createSectionSpy>;
