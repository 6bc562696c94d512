/*
 * Draws a card's title, with line height and letter spacing that follow from its size.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { useTheme } from '../../../theme/useTheme';

export function LCardTitle({
  text,
  size = 19,
  style,
}: {
  text: string;
  size?: number;
  style?: StyleProp<TextStyle>;
}) {
  const { c } = useTheme();
  // The default of 19 gives a line height of 24 (24.32 rounded), and 24 gives 31. Sizes other than
  // 19 get the tighter letter spacing.
  return (
    <Text
      role="heading"
      style={[
        {
          fontFamily: font.rn.bold,
          fontSize: size,
          lineHeight: Math.round(size * 1.28),
          letterSpacing: size === 19 ? -0.38 : -0.63,
          color: c.ink,
        },
        style,
      ]}
    >
      {text}
    </Text>
  );
}
