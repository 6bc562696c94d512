import { FlashList, type FlashListRef } from '@shopify/flash-list';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { whenIdle } from '@/core/launch/whenIdle';

import { prefersReducedMotion } from '../motion/reducedMotion';
import { beyondEnd } from './beyondEnd';
import { quickRows } from './quickRows';
import { readInOrder } from './readInOrder';
import { tabInOrder } from './tabInOrder';
import { useDrawAhead } from './useDrawAhead';

export interface ListHandle {
  scrollToTop: () => void;
}

interface ListProps<Row> {
  ref?: Ref<ListHandle>;
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Rows of one kind are built alike: a row that leaves the display is filled anew with the next one. */
  kindOf?: (row: Row) => string;
  draw: (row: Row) => ReactElement | null;
  /** Scroll with the rows, and are there without any: the place for waiting, failure and emptiness. */
  head?: ReactNode;
  foot?: ReactNode;
  /** Around each row, the head and the foot: margins, or one column in a wide window. */
  rowStyle?: StyleProp<ViewStyle>;
  /** Around all of it. */
  contentStyle?: StyleProp<ViewStyle>;
  columns?: number;
  scrollBar?: boolean;
  /** The end is less than a display away. */
  onNearEnd?: () => void;
  /** Loads everything again when the list is pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
}

const STAYS_AT_TOP = { disabled: true } as const;

/** The app's list for what is read from the top and may grow long. It fills its parent and scrolls by itself. */
export function List<Row>(props: ListProps<Row>) {
  const { ref, rows, keyOf, kindOf, draw, head, foot, rowStyle, contentStyle, columns } = props;
  const { scrollBar = true, onNearEnd, onRefresh, refreshing = false } = props;
  const list = useRef<FlashListRef<Row>>(null);
  const ahead = useDrawAhead();
  // Whatever comes above the first row, a list opens at its top. Once it was moved it stays at what is being read.
  const [wasMoved, setMoved] = useState(false);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => list.current?.scrollToOffset({ offset: 0, animated: !prefersReducedMotion() }),
  }));
  useEffect(() => tabInOrder(list.current?.getScrollableNode()));
  return (
    <FlashList
      {...quickRows}
      ref={list}
      drawDistance={ahead.distance}
      onLoad={() => whenIdle(ahead.fill)}
      onScroll={({ nativeEvent }) => {
        ahead.noteScroll();
        if (nativeEvent.contentOffset.y > 0) setMoved(true);
      }}
      onCommitLayoutEffect={() => readInOrder(() => list.current?.getScrollableNode())}
      data={rows}
      keyExtractor={beyondEnd(keyOf)}
      getItemType={kindOf && beyondEnd(kindOf)}
      renderItem={({ item }) => (rowStyle ? <View style={rowStyle}>{draw(item)}</View> : draw(item))}
      numColumns={columns}
      maintainVisibleContentPosition={wasMoved ? undefined : STAYS_AT_TOP}
      ListHeaderComponent={head ? <View style={rowStyle}>{head}</View> : null}
      ListFooterComponent={foot ? <View style={rowStyle}>{foot}</View> : null}
      contentContainerStyle={contentStyle}
      showsVerticalScrollIndicator={scrollBar}
      onEndReached={onNearEnd}
      onEndReachedThreshold={1}
      onRefresh={onRefresh}
      refreshing={refreshing}
    />
  );
}
