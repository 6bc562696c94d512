import { useIsFocused } from 'expo-router';
import type { ReactElement } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { motion } from '@/kit/motion/motion';

/** Hidden tabs keep their layout and where they are scrolled to, and cost no painting. */
export function ShownScene({ children }: { children: ReactElement }) {
  const visibility = useIsFocused() ? 'visible' : 'hidden';
  return <View style={[StyleSheet.absoluteFill, styles.late, { visibility } as ViewStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  /** The next tab fades in over this one. */
  late: { transitionProperty: 'visibility', transitionDuration: `${motion.fade}ms` } as ViewStyle,
});
