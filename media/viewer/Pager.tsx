import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, useWindowDimensions, View } from 'react-native';

import { PageArrows } from './PageArrows';
import { usePageKeys } from './usePageKeys';

interface PagerProps<Item> {
  items: readonly Item[];
  start: number;
  /** A finger moves what is on the page, not the pages. */
  isHeld?: boolean;
  /** Called each time another page takes most of the window. */
  onPage: (page: number) => void;
  children: (item: Item, at: number, size: { width: number; height: number }) => ReactNode;
}

/** Pages as wide as the window, side by side. Those next to the one in sight are ready. */
export function Pager<Item>({ items, start, isHeld = false, onPage, children }: PagerProps<Item>) {
  const size = useWindowDimensions();
  const { width } = size;
  const scroller = useRef<ScrollViewInstance>(null);
  const [page, setPage] = useState(start);
  const within = (wanted: number) => Math.min(Math.max(wanted, 0), items.length - 1);
  const show = (next: number) => {
    if (next === page) return;
    setPage(next);
    onPage(next);
  };
  // At once: whoever presses many times in a row would outrun a moving page.
  const goTo = (wanted: number) => {
    const next = within(wanted);
    show(next);
    scroller.current?.scrollTo({ x: next * width, animated: false });
  };
  usePageKeys({ before: () => goTo(page - 1), after: () => goTo(page + 1) });
  return (
    <>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        scrollEnabled={!isHeld}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent: { contentOffset } }) => show(within(Math.round(contentOffset.x / width)))}
        // Also after the phone was turned: the page in sight stays.
        onContentSizeChange={() => scroller.current?.scrollTo({ x: page * width, animated: false })}
      >
        {items.map((item, at) => (
          // eslint-disable-next-line react/no-array-index-key
          <View key={at} style={size}>
            {Math.abs(at - page) < 2 ? children(item, at, size) : null}
          </View>
        ))}
      </ScrollView>
      <PageArrows page={page} count={items.length} onPage={goTo} />
    </>
  );
}
