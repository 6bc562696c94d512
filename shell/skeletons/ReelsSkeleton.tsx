/*
 * Draws a black page with two dark bars low down, where a caption goes.
 */
import { StyleSheet, View } from 'react-native';

import { Pulse } from '@/kit/motion/Pulse';

/** Reels stand on black in every theme. */
export const ReelsSkeleton = () => (
  <View style={styles.page}>
    <Pulse style={styles.caption}>
      <View style={[styles.bar, { width: '46%', height: 14 }]} />
      <View style={[styles.bar, { width: '72%', height: 12, marginTop: 8 }]} />
    </Pulse>
  </View>
);

/**
 * Fixed colours, as the theme must not change them. The caption ends 136 above the bottom edge:
 * 120 of margin and 16 of padding.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', padding: 16, backgroundColor: '#000' },
  caption: { marginBottom: 120 },
  bar: { borderRadius: 6, backgroundColor: '#1E222B' },
});
