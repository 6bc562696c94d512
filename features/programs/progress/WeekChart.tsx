import { useState } from 'react';
import { View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { useTheme } from '@/kit/theme/useTheme';

import { chartPoints, type WeekPoint } from './chartPoints';

const HEIGHT = 120;

/** How a number moved from week to week. */
export function WeekChart({ points, label }: { points: readonly WeekPoint[]; label: string }) {
  const { c } = useTheme();
  const [width, setWidth] = useState(0);
  const dots = chartPoints(points, width);
  const line = dots.map(({ x, y }) => `${x},${y}`).join(' ');
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${HEIGHT}">` +
    (dots.length > 1
      ? `<polyline points="${line}" fill="none" stroke="${c.primary}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`
      : '') +
    dots
      .map(
        ({ x, y }, at) =>
          `<circle cx="${x}" cy="${y}" r="${at === dots.length - 1 ? 5 : 4}" fill="${c.primary}"/>`,
      )
      .join('') +
    '</svg>';
  return (
    <View
      accessible
      role="img"
      aria-label={label}
      style={{ height: HEIGHT }}
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
    >
      {width > 0 && dots.length > 0 ? <SvgDrawing document={drawing} width={width} height={HEIGHT} /> : null}
    </View>
  );
}
