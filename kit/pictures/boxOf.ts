import { Dimensions, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { PictureBox } from './assetUrl';

/** Pictures without a size of their own are asked at the window's width, up to this. */
const WIDEST = 600;

export const defaultWidth = () => Math.min(Math.round(Dimensions.get('window').width) || WIDEST, WIDEST);

const positive = (value: unknown) => (typeof value === 'number' && value > 0 ? value : undefined);

/** The size that a style gives a picture, when it gives one. */
export function boxOf(style: StyleProp<ViewStyle>): PictureBox | undefined {
  const flat = StyleSheet.flatten(style) ?? {};
  const w = positive(flat.width);
  const ratio = positive(flat.aspectRatio);
  const h = positive(flat.height) ?? (w && ratio ? w / ratio : undefined);
  if (!w && !h) return undefined;
  return { w: w ?? defaultWidth(), ...(h && { h: Math.round(h) }) };
}
