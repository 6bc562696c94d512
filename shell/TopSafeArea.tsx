import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

interface TopSafeAreaProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What stands inside clears it by itself. */
  off?: boolean;
}

/** Clears the status bar once: what stands inside sees none. */
export function TopSafeArea({ children, style, off = false }: TopSafeAreaProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[style, { paddingTop: off ? 0 : insets.top }]}>
      <SafeAreaInsetsContext value={off ? insets : { ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}
