/*
 * Lets people reorder a list by touch, keyboard or accessibility actions. A handle on each row
 * turns raw touches into a distance, and the list turns that distance into a target position,
 * shifts the rows in between, and reports a new order only on drop. Keys and accessibility actions
 * skip the drag and move a row by one place. The order itself belongs to the parent: rows settle
 * in new places once it passes the changed items back.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { useTheme } from '@/kit/theme/useTheme';

import { dragTarget, moved } from './reorder';

/**
 * Milliseconds a touch must last before movement counts as a drag. Until then the touch can still
 * be given up, so a quick swipe that starts on a handle may scroll the page.
 */
const HOLD_MS = 220;
/**
 * Stands in for the row height until the first row has been laid out and measured.
 */
const FIRST_HEIGHT = 60;
const KEYS: Partial<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

interface ReorderRowsProps<Item> {
  items: Item[];
  /**
   * Serves as the React key, so it should stay with its item when the order changes; otherwise a
   * row's state would pass to another item.
   */
  keyOf: (item: Item, index: number) => string;
  renderRow: (item: Item, index: number) => ReactNode;
  onReorder: (items: Item[]) => void;
  /**
   * Called when a drag begins and when it ends, not for each place passed on the way.
   */
  onDragging?: (dragging: boolean) => void;
  handleAt?: 'start' | 'end';
}

/** Rows that people put into their own order: by dragging a handle, with arrow keys, or step by step. */
export function ReorderRows<Item>(props: ReorderRowsProps<Item>) {
  const { items, keyOf, renderRow, onReorder, onDragging, handleAt = 'start' } = props;
  const { c } = useTheme();
  const [drag, setDrag] = useState<{ from: number; to: number } | null>(null);
  const [height, setHeight] = useState(FIRST_HEIGHT);
  // The initializer keeps one Animated.Value for the component's life. Setting it moves the lifted
  // row without a render.
  const [offset] = useState(() => new Animated.Value(0));
  const move = (from: number, to: number) => {
    const next = moved(items, from, to);
    // A falsy result from moved means there is no new order, so the parent hears nothing.
    if (next) onReorder(next);
  };
  const change = (next: typeof drag) => {
    // Compares only whether a drag is on: from null to a target calls onDragging(true), while
    // going from target 2 to target 3 calls nothing.
    if ((next === null) !== (drag === null)) onDragging?.(next !== null);
    if (!next) offset.setValue(0);
    setDrag(next);
  };

  /** How far a row gives way to the one that is dragged past it. */
  const shiftOf = (at: number) => {
    if (!drag) return 0;
    // With from 1, to 3 and a height of 60, rows 2 and 3 move up by 60 and close the gap. Dragging
    // from 3 to 1 pushes rows 1 and 2 down by 60 instead.
    if (at > drag.from && at <= drag.to) return -height;
    return at < drag.from && at >= drag.to ? height : 0;
  };

  return (
    <View>
      {items.map((item, at) => {
        const isLifted = drag?.from === at;
        const handle = (
          <Handle
            onDrag={(dy) => {
              offset.setValue(dy);
              const to = dragTarget(at, dy, height, items.length);
              // State changes only when the target does, so most finger movement costs no render.
              if (drag?.to !== to || drag.from !== at) change({ from: at, to });
            }}
            onDrop={(dy) => {
              // The shifts are cleared first, then the order changes. The target is worked out
              // afresh from the final distance, and a null distance leaves the order alone.
              change(null);
              if (dy !== null) move(at, dragTarget(at, dy, height, items.length));
            }}
            onStep={(by) => move(at, at + by)}
          />
        );
        return (
          <Animated.View
            key={keyOf(item, at)}
            onLayout={at === 0 ? ({ nativeEvent }) => setHeight(nativeEvent.layout.height) : undefined}
            style={[
              styles.row,
              at > 0 && { borderTopWidth: 1, borderTopColor: c.hairline },
              { transform: [{ translateY: isLifted ? offset : shiftOf(at) }] },
              isLifted && { zIndex: 1, backgroundColor: c.sheet, boxShadow: c.shadow.soft },
            ]}
          >
            {handleAt === 'start' ? handle : null}
            <View style={styles.content}>{renderRow(item, at)}</View>
            {handleAt === 'end' ? handle : null}
          </Animated.View>
        );
      })}
    </View>
  );
}

interface HandleProps {
  /** How far the finger is from where it began. */
  onDrag: (dy: number) => void;
  /** Null when something else took the touch over. */
  onDrop: (dy: number | null) => void;
  /**
   * 1 moves towards the end of the list, -1 towards its start.
   */
  onStep: (by: number) => void;
}

function Handle(props: HandleProps) {
  const { c } = useTheme();
  const { linkPage } = useStrings();
  // A gesture may outlive the drawing in which it began.
  const latest = useRef(props);
  // With no dependency list this runs after every render, so a drag in progress calls callbacks
  // that know the current items and target.
  useEffect(() => {
    latest.current = props;
  });
  // A ref, because the next touch event must read the new values at once and no render depends on
  // them.
  const touch = useRef({ since: 0, from: 0, dragging: false });
  // pageY is relative to the page, so the row's own movement under the finger does not distort the
  // distance.
  const distance = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - touch.current.from;
  const end = (dy: number | null) => {
    // A tap or a swipe too short to become a drag ends here silently; clearing the flag next gives
    // each drag a single drop.
    if (!touch.current.dragging) return;
    touch.current.dragging = false;
    latest.current.onDrop(dy);
  };
  const keyboard = {
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      const by = KEYS[event.key];
      if (!by) return;
      // Keeps the arrow key from scrolling the page as well. Other keys have returned above and
      // work as usual.
      event.preventDefault();
      props.onStep(by);
    },
  } as object;
  return (
    <View
      {...keyboard}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={linkPage.dragHint}
      accessibilityActions={[
        { name: 'increment', label: linkPage.moveDown },
        { name: 'decrement', label: linkPage.moveUp },
      ]}
      onAccessibilityAction={({ nativeEvent }) =>
        props.onStep(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => !touch.current.dragging}
      onResponderGrant={({ nativeEvent }) => {
        touch.current = { since: Date.now(), from: nativeEvent.pageY, dragging: false };
        // Else the page around it scrolls, and takes the touch away as soon as the row moves.
        return true;
      }}
      onResponderMove={(event) => {
        // A move 150 ms after the touch began is ignored; one at 220 ms starts the drag. Once
        // started, time no longer matters.
        if (!touch.current.dragging && Date.now() - touch.current.since < HOLD_MS) return;
        touch.current.dragging = true;
        latest.current.onDrag(distance(event));
      }}
      onResponderRelease={(event) => end(distance(event))}
      onResponderTerminate={() => end(null)}
      style={styles.handle}
    >
      <Icon name="menu" size={16} color={c.ink3} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  content: { flex: 1, minWidth: 0 },
  handle: {
    width: 36,
    alignItems: 'center',
    justifyContent: 'center',
    cursor: 'grab' as 'pointer',
    userSelect: 'none',
    // The page must not scroll away under the finger.
    touchAction: 'none',
  } as object,
});
