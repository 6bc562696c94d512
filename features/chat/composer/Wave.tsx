import { StyleSheet, View } from 'react-native';

const BARS = 18;
export const barHeight = (bar: number, seed: number) => 5 + ((7 * bar + 3 * seed) % 11) * 1.4;

/** The picture of a recording. */
export const Wave = ({ seed, color }: { seed: number; color: string }) => (
  <View style={styles.wave}>
    {Array.from({ length: BARS }, (_, bar) => (
      <View key={bar} style={[styles.bar, { height: barHeight(bar, seed), backgroundColor: color }]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  wave: { flexDirection: 'row', alignItems: 'center', gap: 3, overflow: 'hidden', pointerEvents: 'none' },
  bar: { width: 3, borderRadius: 1.5 },
});
