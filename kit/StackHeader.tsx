/*
 * Shows a screen's title in a bar that keeps clear of the top inset.
 */
import type { NativeStackHeaderProps } from 'expo-router';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from './text/Text';

/** The bar above the screens of a stack. */
export function StackHeader({ options }: NativeStackHeaderProps) {
  // The inset counts in both height and padding, so 56 stay for the title: with 44 on top, at
  // least 100 in all.
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ minHeight: 56 + top, paddingTop: top, paddingHorizontal: 14, justifyContent: 'center' }}>
      <Text weight="bold">{options.title}</Text>
    </View>
  );
}
