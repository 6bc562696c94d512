import { type ReactNode, useRef } from 'react';
import { FlatList, useWindowDimensions, View } from 'react-native';

interface PagerProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  start: number;
  /** Called each time a swipe comes to rest. */
  onPage: (page: number) => void;
  children: (item: Item, at: number, size: { width: number; height: number }) => ReactNode;
}

/** Pages as wide as the window, side by side. */
export function Pager<Item>({ items, keyOf, start, onPage, children }: PagerProps<Item>) {
  const { width, height } = useWindowDimensions();
  const list = useRef<FlatList>(null);
  const page = useRef(start);
  return (
    <FlatList
      ref={list}
      horizontal
      pagingEnabled
      data={items}
      initialScrollIndex={start}
      getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
      keyExtractor={(item, at) => `${at}:${keyOf(item)}`}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      onScroll={({ nativeEvent: { contentOffset } }) => {
        const next = Math.min(Math.max(Math.round(contentOffset.x / width), 0), items.length - 1);
        if (next === page.current) return;
        page.current = next;
        onPage(next);
      }}
      // A turned phone keeps its page.
      onLayout={() => list.current?.scrollToOffset({ offset: page.current * width, animated: false })}
      renderItem={({ item, index }) => (
        <View style={{ width, height }}>{children(item, index, { width, height })}</View>
      )}
    />
  );
}
