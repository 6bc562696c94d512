import { type RefObject, use, useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

import { TabScrollContext } from '@/shell/tabPage/TabScroll';
import type { ToolSection } from '@/shell/tools/toolSectionAtPath';

/** Where the studio is asked to open. */
export interface ToolTarget {
  group: ToolSection | null;
  search: boolean;
  /** Grows with each wish, so that the same one can be made twice. */
  nonce: number;
}

const AIR = 8;

/**
 * Scrolls the page to a section of the list, or to its search field, as soon as it is known where that stands; and
 * once more when what stands above the list has come in.
 */
export function useJumpTo(
  target: ToolTarget | null,
  page: RefObject<ViewInstance | null>,
  isWholeAbove: boolean,
) {
  const scroller = use(TabScrollContext);
  const list = useRef<ViewInstance>(null);
  const heads = useRef(new Map<ToolSection, ViewInstance>());
  const done = useRef('');

  const jump = () => {
    if (!target) return;
    const wish = `${target.nonce} ${isWholeAbove}`;
    if (done.current === wish) return;
    const aim = target.search ? list.current : target.group && heads.current.get(target.group);
    if (!aim || !page.current) return;
    aim.measureLayout(page.current, (_x, y) => {
      done.current = wish;
      scroller?.current?.scrollTo({ y: Math.max(0, y - AIR), animated: false });
    });
  };
  const latest = useRef(jump);
  useEffect(() => {
    latest.current = jump;
    jump();
  });

  return {
    list,
    /** For the head of each section. */
    headOf: (section: ToolSection) => (head: ViewInstance | null) => {
      if (head) heads.current.set(section, head);
      else heads.current.delete(section);
    },
    /** The list has been laid out: what could not be found before may stand there now. */
    onLayout: () => latest.current(),
  };
}
