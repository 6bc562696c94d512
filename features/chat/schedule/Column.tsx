/*
 * Turns a scroll view into one column of a wheel. Scrolling marks the middle row at once, but the
 * choice is reported only after the scroll has come to rest on a cell. A looping column repeats
 * its rows and returns to the middle round after each turn. Presses, arrow keys and accessibility
 * actions do not choose by themselves: they scroll, and the same settling reports the result.
 */
import { useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
} from 'react-native';

import { selection } from '@/kit/feedback';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

export const CELL = 40;
/**
 * Five cells are in view. The padding of two cells above and below lets the first and last row
 * reach the middle, so cell n is in the middle at offset n * CELL.
 */
export const WHEEL = 5 * CELL;
/** How often the rows of a looping column follow each other. */
const ROUNDS = 9;
/** A wheel that has not moved for so long stands still. */
const STILL_MS = 120;

interface ColumnProps {
  label: string;
  rows: readonly string[];
  selected: number;
  onChange: (row: number) => void;
  loop?: boolean;
  /** Its share of the wheel's width. */
  flex?: number;
}

/** One turning column of a wheel. The row in the middle is the chosen one; a press on another turns to it. */
export function Column({ label, rows, selected, onChange, loop = false, flex = 1 }: ColumnProps) {
  const { c } = useTheme();
  const scroll = useRef<ScrollViewInstance>(null);
  const still = useRef<ReturnType<typeof setTimeout>>(undefined);
  const rounds = loop ? ROUNDS : 1;
  // The cell of a row in the middle round. With 12 looping rows, row 3 is cell 4 * 12 + 3 = 51;
  // without a loop it is cell 3.
  const home = (row: number) => (loop ? Math.floor(ROUNDS / 2) * rows.length : 0) + row;
  const [middle, setMiddle] = useState(() => home(selected));
  const turnTo = (cell: number, animated: boolean) => scroll.current?.scrollTo({ y: cell * CELL, animated });

  // Taken once. A new selected from outside does not turn a column that is already mounted; it
  // must be mounted anew for that.
  const [start] = useState(middle * CELL);
  useEffect(() => {
    scroll.current?.scrollTo({ y: start, animated: false });
    return () => clearTimeout(still.current);
  }, [start]);

  // Runs once the wheel is still. At y = 83 the nearest cell is 2, at 80, which is 3 away: it
  // turns there, and the scroll events of that turn bring it back here. Within 1 of a cell it
  // counts as settled.
  function settle(y: number) {
    const cell = Math.min(rows.length * rounds - 1, Math.max(0, Math.round(y / CELL)));
    if (Math.abs(y - cell * CELL) > 1) return turnTo(cell, true);
    const row = cell % rows.length;
    // Back to the middle round, unseen, so that there is always room to turn on.
    if (cell !== home(row)) turnTo(home(row), false);
    // The jump to the middle round can lead here a second time. The comparison with selected keeps
    // the same row from being reported twice, once the parent has taken it over.
    if (row !== selected) onChange(row);
    return undefined;
  }

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    const cell = Math.round(y / CELL);
    // Many events fall within one cell, so state and the selection feedback change only when
    // another cell reaches the middle.
    if (cell !== middle) {
      setMiddle(cell);
      selection();
    }
    // Each event puts the settling off again, so it works with the offset of the last one.
    clearTimeout(still.current);
    still.current = setTimeout(() => settle(y), STILL_MS);
  }

  // Counts from the chosen row, not from where the wheel is just now. In a loop of 12, one step
  // back from row 0 goes from cell 48 to 47, which is row 11; without a loop the ends hold.
  const step = (by: number) =>
    turnTo(Math.min(rows.length * rounds - 1, Math.max(0, home(selected) + by)), true);
  const keys = {
    onKeyDown: (event: KeyboardEvent) => {
      const by = { ArrowUp: -1, ArrowDown: 1 }[event.key];
      // Other keys leave here untouched, so that Tab and the like still work.
      if (!by) return;
      // Otherwise the arrow would also scroll the view on its own, against the step.
      event.preventDefault();
      step(by);
    },
  } as object;
  return (
    <ScrollView
      ref={scroll}
      role="spinbutton"
      tabIndex={0}
      aria-label={label}
      aria-valuetext={rows[selected]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      {...keys}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      snapToInterval={CELL}
      decelerationRate="fast"
      scrollEventThrottle={16}
      contentOffset={{ x: 0, y: start }}
      onScroll={follow}
      style={[styles.column, { flex }]}
      contentContainerStyle={styles.rows}
    >
      {Array.from({ length: rounds }, (_, round) =>
        rows.map((row, at) => {
          const cell = round * rows.length + at;
          const isOn = cell === middle;
          return (
            <Press
              key={cell}
              feel="none"
              tabIndex={-1}
              onPress={() => turnTo(cell, true)}
              style={styles.cell}
            >
              <Text
                numberOfLines={1}
                style={[typeStyle('field'), isOn ? styles.on : null, { color: isOn ? c.ink : c.ink3 }]}
              >
                {row}
              </Text>
            </Press>
          );
        }),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { height: WHEEL },
  rows: { paddingVertical: 2 * CELL },
  cell: { height: CELL, alignItems: 'center', justifyContent: 'center' },
  on: { fontFamily: font.rn.bold },
});
