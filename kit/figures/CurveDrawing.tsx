/*
 * Builds an SVG text from a list of numbers and draws it as wide as the view turns out to be. That
 * width is unknown until the first layout, so the first render only holds the height free;
 * `onLayout` then stores the width, and the render after it draws the curve. Fewer than two values
 * leave the space empty.
 */
import { useId, useState } from 'react';
import { View } from 'react-native';

import { SvgDrawing } from '../icons/SvgDrawing';
import { useTheme } from '../theme/useTheme';
import { curve, pointsOf } from './curve';

interface CurveDrawingProps {
  values: readonly number[];
  height: number;
  /** The air at both ends. */
  side?: number;
  /** The line alone. */
  plain?: boolean;
  /** Sets the last point off from the line. */
  ringed?: boolean;
}

/** A series as a line across the full width. */
export function CurveDrawing({ values, height, side, plain = false, ringed = false }: CurveDrawingProps) {
  const { c } = useTheme();
  const [width, setWidth] = useState(0);
  // All drawings of a page share one room for ids.
  const id = `trend${useId().replace(/[^a-zA-Z0-9]/g, '')}`;
  const draw = () => {
    const points = pointsOf(values, width, height, side);
    const { line, area } = curve(points, height);
    // The last point carries the dot. The zeros only satisfy the types, since drawing starts with
    // two values or more.
    const [x = 0, y = 0] = points.at(-1) ?? [];
    const stops = [0.22, 0].map(
      (opacity, at) => `<stop offset="${at}" stop-color="${c.primary}" stop-opacity="${opacity}"/>`,
    );
    // A ring in the sheet's colour looks like a gap between dot and line. It has no effect on a
    // plain drawing, which has no dot.
    const ring = ringed ? ` stroke="${c.sheet}" stroke-width="2"` : '';
    // The gradient runs from 0 to `height` in the drawing's own units, not over the bounds of the
    // area, so a low stretch of the curve has a paler fill than a high one.
    const under = `<defs><linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${height}">${stops.join('')}</linearGradient></defs><path d="${area}" fill="url(#${id})"/>`;
    const stroke = `<path d="${line}" fill="none" stroke="${c.primary}" stroke-width="${plain ? 2.5 : 2.4}" stroke-linecap="round" stroke-linejoin="round"/>`;
    const dot = `<circle cx="${x}" cy="${y}" r="4" fill="${c.primary}"${ring}/>`;
    // Later shapes paint over earlier ones: area, line, dot. Visible overflow keeps the dot and
    // the round line ends whole at the edges.
    return `<svg xmlns="http://www.w3.org/2000/svg" overflow="visible" viewBox="0 0 ${width} ${height}">${plain ? stroke : under + stroke + dot}</svg>`;
  };
  return (
    <View style={{ height }} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && values.length > 1 ? <SvgDrawing document={draw()} width={width} height={height} /> : null}
    </View>
  );
}
