import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { useIsDark } from '@/kit/theme/useTheme';
import { WORDMARK } from '@/kit/theme/wordmark';

interface WordmarkProps {
  height?: number;
  /** Stands on a dark ground, whatever the theme. */
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}

const { viewBox, ratio, letters, dot, dotColor, ink } = WORDMARK;

const drawing = (letterInk: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}"><path fill="${letterInk}" d="${letters}"/>` +
  `<circle cx="${dot.cx}" cy="${dot.cy}" r="${dot.r}" fill="${dotColor}"/></svg>`;

/** The product's name in its own letters. */
export function Wordmark({ height = 26, light = false, style }: WordmarkProps) {
  const { brand } = useStrings().shell.auth;
  const onDark = useIsDark() || light;
  const width = Math.round(height * ratio);
  return (
    <View role="img" aria-label={brand} style={[{ width, height }, style]}>
      <SvgDrawing document={drawing(onDark ? ink.dark : ink.light)} width={width} height={height} />
    </View>
  );
}
