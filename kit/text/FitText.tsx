import { StyleSheet } from 'react-native';

import { Text, type TextProps } from './Text';
import { useLineFit } from './useLineFit';

interface FitTextProps extends Omit<TextProps, 'children'> {
  children: string | number;
  /** How small it may get, as a part of its size. */
  least?: number;
}

/** A figure or a label on one line: it gets smaller instead of losing its end. */
export function FitText({ children, least = 0.6, style, ...rest }: FitTextProps) {
  const { ref, onLayout, scale } = useLineFit(String(children), least);
  const { fontSize = 16 } = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      {...rest}
      ref={ref}
      onLayout={onLayout}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={least}
      style={[style, { fontSize: fontSize * scale }]}
    >
      {children}
    </Text>
  );
}
