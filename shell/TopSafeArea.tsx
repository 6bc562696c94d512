import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

interface TopSafeAreaProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Clears the status bar once: what stands inside sees none. */
export function TopSafeArea({ children, style }: TopSafeAreaProps) {
  const insets = useSafeAreaInsets();
  if (insets.top === 0) return <View style={style}>{children}</View>;
  return (
    <View style={[style, { paddingTop: insets.top }]}>
      <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}
