/*
 * Draws a list of numbers as a line in an SVG that fills the width it is given. It is decoration,
 * hidden from screen readers.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { SvgDrawing } from '@/kit/icons/SvgDrawing';

import { sparkPath } from './sparkPath';

interface SparkProps {
  /** The oldest first. */
  values: readonly number[];
  color?: string;
}

const HEIGHT = 44;

/** How a number went, as one thin line. */
export function Spark({ values, color = '#FFFFFF' }: SparkProps) {
  // Stays 0 until the first layout, and nothing is drawn before that. The measured width sets both
  // the path and the view box, so the line is not stretched.
  const [width, setWidth] = useState(0);
  const draw = () =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${HEIGHT}"><path d="${sparkPath(values, width)}" fill="none" stroke="${color}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
  return (
    <View
      aria-hidden
      style={{ height: HEIGHT }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && values.length > 0 ? <SvgDrawing document={draw()} width={width} height={HEIGHT} /> : null}
    </View>
  );
}
