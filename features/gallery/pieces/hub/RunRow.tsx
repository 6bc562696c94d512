/*
 * Draws a list row that joins its neighbours into what looks like one card. The list works out a
 * row's place with sliceOf and passes it as slice, and RunRow rounds just the corners on the
 * card's outer edge. Rows can thus be rendered one by one without a common wrapper.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { rgba } from '@/kit/theme/colour';
import { pageX, radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

export type Slice = 'only' | 'first' | 'middle' | 'last';

/**
 * The check for a single row comes first, because such a row is both first and last. With a count
 * of 3, indexes 0, 1 and 2 give 'first', 'middle' and 'last'.
 */
export function sliceOf(index: number, count: number): Slice {
  if (count <= 1) return 'only';
  if (index === 0) return 'first';
  return index === count - 1 ? 'last' : 'middle';
}

interface RunRowProps {
  slice: Slice;
  /** A golden glow from the top. */
  wash?: boolean;
  children?: ReactNode;
}

/** One row of a list whose rows together read as one card. */
export function RunRow({ slice, wash = false, children }: RunRowProps) {
  const { c, isDark } = useTheme();
  const top = slice === 'first' || slice === 'only';
  const bottom = slice === 'last' || slice === 'only';
  // The wash comes before the children so that it lies behind them. It fades out at 80% of the
  // height.
  return (
    <View style={[styles.row, { backgroundColor: c.sheet }, top && styles.top, bottom && styles.bottom]}>
      {wash ? (
        <Grad
          colors={[isDark ? 'rgba(227,160,8,0.14)' : c.gold.tint, rgba('#E3A008', 0)]}
          locations={[0, 0.8]}
          angle={180}
        />
      ) : null}
      {children}
    </View>
  );
}

/**
 * Without the hidden overflow the wash would spill over the rounded corners.
 */
const styles = StyleSheet.create({
  row: { marginHorizontal: pageX, overflow: 'hidden' },
  top: { borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg },
  bottom: { borderBottomLeftRadius: radius.lg, borderBottomRightRadius: radius.lg },
});
