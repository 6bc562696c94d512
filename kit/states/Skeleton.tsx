import type { ReactNode } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { InCardContext, useLayer } from '../contexts';
import { surfaceOf } from '../cards/surfaceOf';
import { radius } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

/** One block in the shape of what comes. On the page's own ground the colour of blocks in cards could not be seen. */
export function Skeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  const { c } = useTheme();
  const backgroundColor = useLayer() === 'page' ? c.sheet : c.inset;
  return <View style={[{ backgroundColor, borderRadius: radius.sm }, style]} />;
}

/** A card to come, with blocks on it. */
export function SkeletonCard({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { c } = useTheme();
  const shape = { borderRadius: radius.lg, borderCurve: 'continuous', overflow: 'hidden' } as const;
  return (
    <View style={[shape, surfaceOf(c, false), style]}>
      <InCardContext.Provider value>{children}</InCardContext.Provider>
    </View>
  );
}

/** A line of text to come. */
export const Line = ({ width, height, top = 0 }: { width: DimensionValue; height: number; top?: number }) => (
  <Skeleton style={{ width, height, marginTop: top, borderRadius: height / 2 }} />
);

const lineWidths = [62, 48, 70, 55, 66, 44];
const pairs = [
  [58, 36],
  [46, 62],
  [66, 44],
  [52, 30],
] as const;

/** Rows differ in length as real ones do, the same way each time. */
export const lineWidth = (at: number): DimensionValue => `${lineWidths[at % lineWidths.length] ?? 60}%`;
export const pairWidths = (at: number): readonly [DimensionValue, DimensionValue] => {
  const [title, sub] = pairs[at % pairs.length] ?? pairs[0];
  return [`${title}%`, `${sub}%`];
};

/** 0, 1, 2 … for as many rows as are asked for. */
export const upTo = (count: number) => Array.from({ length: Math.max(0, count) }, (_, at) => at);
