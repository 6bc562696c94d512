import { FlashList, type FlashListRef } from '@shopify/flash-list';
import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { whenIdle } from '@/core/launch/whenIdle';

import { prefersReducedMotion } from '../motion/reducedMotion';
import { beyondEnd } from './beyondEnd';
import { quickRows } from './quickRows';
import { readInOrder } from './readInOrder';
import { tabInOrder } from './tabInOrder';
import { useDrawAhead } from './useDrawAhead';
import { useHeldPlace } from './useHeldPlace';

export interface EndListHandle<Row> {
  toEnd: (animated?: boolean) => void;
  /** `at`: 0 brings the row to the top of the list, 0.5 to its middle. */
  toRow: (isIt: (row: Row) => boolean, at?: number, animated?: boolean) => void;
  /** Opens the list at this row, when its start does not fit the display and nobody has scrolled yet. */
  openAt: (isIt: (row: Row) => boolean) => void;
}

interface EndListProps<Row> {
  ref?: Ref<EndListHandle<Row>>;
  /** In reading order; the list opens at the last one. */
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Rows of one kind are built alike: a row that leaves the display is filled anew with the next one. */
  kindOf: (row: Row) => string;
  draw: (row: Row) => ReactElement;
  /** Below the last row. The list rests with only its beginning in sight. */
  foot?: ReactNode;
  /** The row at which the list opens in place of the last one. */
  startAt?: number;
  onNearStart?: () => void;
  /** The end has gone out of sight, or is back. */
  onAway?: (isAway: boolean) => void;
}

/** Scrolled up by more than this, people read what is older. */
const AWAY = 240;
const AT_END = 24;
const NEAR_END = 140;
const FOOT_IN_SIGHT = 72;
/** The library sets a new list to its first place several times over. */
const FIRST_PLACE_MS = 120;
const GLIDE_MS = 400;

/**
 * The app's list for what grows at its end. It opens there, stays there while rows are added, and stands still
 * when someone has scrolled up, whatever is added on either side.
 */
export function EndList<Row>(props: EndListProps<Row>) {
  const { ref, rows, keyOf, kindOf, draw, foot, startAt, onNearStart, onAway } = props;
  const list = useRef<FlashListRef<Row>>(null);
  const place = useHeldPlace(list);
  const ahead = useDrawAhead();
  const isAway = useRef(false);
  const offset = useRef(0);
  const toGo = useRef(0);
  const height = useRef(0);
  const contentHeight = useRef(0);
  /** It has reached its end, and nobody has moved it back since. */
  const restsAtEnd = useRef(startAt === undefined);
  const [isOpen, setOpen] = useState(false);
  /** Asked for before the list had found its first place. */
  const waiting = useRef<() => void>(null);
  const indexOf = (isIt: (row: Row) => boolean) => list.current?.props.data?.findIndex(isIt) ?? -1;
  const onceOpen = (go: () => void) => {
    if (isOpen) go();
    else waiting.current = go;
  };

  /** Whether a row begins there: its last line alone says little. One that has gone is not sought. */
  const isInSight = (index: number) => {
    const shown = list.current;
    const row = shown?.getLayout(index);
    if (!shown || !row) return true;
    const top = row.y + shown.getFirstItemOffset() - shown.getAbsoluteLastScrollOffset();
    return top >= 0 && top < shown.getWindowSize().height;
  };

  /** Rows that come meanwhile move the goal: then it is sought again. */
  async function bring(isIt: (row: Row) => boolean, viewPosition: number, animated: boolean) {
    let glides = animated;
    for (let tries = 3; tries > 0; tries--) {
      const index = indexOf(isIt);
      if (index < 0 || !list.current) return;
      await list.current.scrollToIndex({ index, viewPosition, animated: glides });
      if (glides) await new Promise((resolve) => void setTimeout(resolve, GLIDE_MS));
      if (isInSight(indexOf(isIt))) return;
      glides = false;
    }
  }

  /**
   * Where the list rests: at its last row, with the beginning of the foot below it. Few rows stand at the bottom of the
   * list: there the foot takes the room above them.
   */
  const endOffset = () => {
    const shown = list.current;
    if (!shown?.getLayout(0)) return undefined;
    const rowsEnd = shown.getFirstItemOffset() + shown.getChildContainerDimensions().height;
    const room = shown.getWindowSize().height - rowsEnd;
    if (!shown.props.ListFooterComponent) return -room;
    const end = Math.max(0, -room) + Math.max(FOOT_IN_SIGHT, room);
    return room > 0 ? Math.min(end, contentHeight.current - shown.getWindowSize().height) : end;
  };
  const rowOffset = (isIt: (row: Row) => boolean) => {
    const [index, end] = [indexOf(isIt), endOffset()];
    const top = index < 0 || end === undefined ? undefined : list.current?.getLayout(index)?.y;
    return top === undefined ? end : Math.min(top + list.current!.getFirstItemOffset(), end!);
  };
  const toEnd = (animated = !prefersReducedMotion()) => {
    place.release();
    if (foot) place.hold(endOffset);
    else void list.current?.scrollToEnd({ animated });
  };

  useImperativeHandle(ref, () => ({
    toEnd,
    toRow: (isIt, at = 0.4, animated = !prefersReducedMotion()) => {
      place.touch();
      restsAtEnd.current = false;
      onceOpen(() => void bring(isIt, at, animated));
    },
    openAt: (isIt) => {
      if (place.wasTouched()) return;
      restsAtEnd.current = false;
      place.hold(() => rowOffset(isIt));
    },
  }));
  useEffect(() => tabInOrder(list.current?.getScrollableNode(), true));

  const holdOn = useEffectEvent(() => place.renew(offset.current));
  useEffect(() => {
    if (rows.length) holdOn();
  }, [rows]);

  // The library would follow new rows to the end of the foot.
  const last = rows.at(-1);
  const lastAboveFoot = foot && last ? keyOf(last) : null;
  const follow = useEffectEvent(() => {
    if (!place.isHeld() && Math.abs(toGo.current) < NEAR_END) toEnd();
  });
  useEffect(() => {
    if (lastAboveFoot) follow();
  }, [lastAboveFoot]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    ahead.noteScroll();
    const wentBack = contentOffset.y < offset.current;
    offset.current = contentOffset.y;
    place.keep();
    const end = (foot ? endOffset() : undefined) ?? contentSize.height - layoutMeasurement.height;
    toGo.current = end - contentOffset.y;
    if (Math.abs(toGo.current) < AT_END) restsAtEnd.current = true;
    else if (place.wasTouched() && (wentBack || toGo.current < 0)) restsAtEnd.current = false;
    const away = toGo.current > AWAY;
    if (away === isAway.current) return;
    isAway.current = away;
    onAway?.(away);
  };

  // A keyboard or what is added below takes room from the list, not the end out of sight.
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    place.renew(offset.current);
    // A scroll event may have measured against the smaller list already: how far it is from the end says nothing.
    if (!place.isHeld() && layout.height < height.current && restsAtEnd.current) toEnd(false);
    height.current = layout.height;
  };

  // A row that becomes a card grows by more than the library follows; above a foot it follows nothing.
  const onContentSizeChange = (_: number, contentNow: number) => {
    contentHeight.current = contentNow;
    const end = restsAtEnd.current && !place.isHeld() ? endOffset() : undefined;
    if (end !== undefined && end - offset.current > (foot || !place.wasTouched() ? 0 : NEAR_END))
      list.current?.scrollToOffset({ offset: end, animated: false });
  };

  const onCommit = () => {
    place.keep();
    readInOrder(() => list.current?.getScrollableNode());
  };

  const open = () => {
    setOpen(true);
    whenIdle(ahead.fill);
    place.renew(offset.current);
    // The library's first place comes from guessed heights: on a slow phone it may lie far before the end.
    const end = restsAtEnd.current && !place.isHeld() && !place.wasTouched() ? endOffset() : undefined;
    if (end !== undefined) list.current?.scrollToOffset({ offset: Math.max(0, end), animated: false });
    waiting.current?.();
  };

  return (
    <FlashList
      {...quickRows}
      ref={list}
      drawDistance={ahead.distance}
      data={rows}
      keyExtractor={beyondEnd(keyOf)}
      getItemType={beyondEnd(kindOf)}
      renderItem={({ item }) => draw(item)}
      maintainVisibleContentPosition={foot ? stayAboveFoot : stay}
      ListFooterComponent={foot ? <>{foot}</> : null}
      keyboardDismissMode="interactive"
      initialScrollIndex={startAt}
      onLoad={() => setTimeout(open, FIRST_PLACE_MS)}
      onCommitLayoutEffect={onCommit}
      onScrollBeginDrag={place.touch}
      onScroll={onScroll}
      onLayout={onLayout}
      onContentSizeChange={onContentSizeChange}
      onStartReached={onNearStart}
      onStartReachedThreshold={2}
    />
  );
}

const stayAboveFoot = { startRenderingFromBottom: true };
const stay = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.2,
  animateAutoScrollToBottom: !prefersReducedMotion(),
};
