import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Text } from '../text/Text';

/** One state of a piece, with the words that name it. */
export function Sample({
  label,
  children,
  style,
}: {
  label: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  return (
    <View style={[{ gap: 8 }, style]}>
      <Text variant="overline" tone="muted">
        {label}
      </Text>
      {children}
    </View>
  );
}
