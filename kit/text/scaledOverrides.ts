import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { scaleTextSize, TEXT_SIZE_FLOOR } from './textSize';

type Sizes = { fontSize?: number; lineHeight?: number; letterSpacing?: number };

/** The fields of a flat style that change at this scale, or null when it stays as it is. */
export function scaledOverrides(style: TextStyle | null | undefined, scale: number): Sizes | null {
  if (!style) return null;
  const { fontSize, lineHeight, letterSpacing } = style;
  const hasSize = typeof fontSize === 'number';
  if (scale === 1 && (!hasSize || fontSize >= TEXT_SIZE_FLOOR)) return null;
  const overrides: Sizes = {};
  if (hasSize) overrides.fontSize = scaleTextSize(fontSize, scale);
  if (typeof lineHeight === 'number') {
    const ratio = hasSize && fontSize !== 0 ? scaleTextSize(fontSize, scale) / fontSize : scale;
    overrides.lineHeight = scaleTextSize(lineHeight, ratio, 0);
  }
  if (typeof letterSpacing === 'number' && letterSpacing !== 0) {
    overrides.letterSpacing = scaleTextSize(letterSpacing, scale, 0);
  }
  return Object.keys(overrides).length > 0 ? overrides : null;
}

const known = new WeakMap<object, Map<number, Sizes | null>>();

/** A fixed style record is worked out once for each scale; lists are flattened at each draw. */
export function overridesFor(style: StyleProp<TextStyle>, scale: number): Sizes | null {
  if (!style || typeof style !== 'object' || Array.isArray(style)) {
    return scaledOverrides(StyleSheet.flatten(style), scale);
  }
  const scales = known.get(style) ?? new Map<number, Sizes | null>();
  known.set(style, scales);
  const ready = scales.get(scale);
  if (ready !== undefined) return ready;
  const overrides = scaledOverrides(style as TextStyle, scale);
  scales.set(scale, overrides);
  return overrides;
}
