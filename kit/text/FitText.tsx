import { StyleSheet } from 'react-native';

import { Text, type TextProps } from './Text';
import { useLetterScale } from './textSize';
import { useLineFit } from './useLineFit';

interface FitTextProps extends Omit<TextProps, 'children'> {
  children: string | number;
  /** How small it may get, as a part of its usual size: large letters get as small as others. */
  least?: number;
}

/** A figure or a label on one line: it gets smaller instead of losing its end. */
export function FitText({ children, least = 0.6, style, ...rest }: FitTextProps) {
  const smallest = least / Math.max(1, useLetterScale());
  const { ref, onLayout, scale } = useLineFit(String(children), smallest);
  const { fontSize = 16 } = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      {...rest}
      ref={ref}
      onLayout={onLayout}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={smallest}
      style={[style, { fontSize: fontSize * scale }]}
    >
      {children}
    </Text>
  );
}
