import { StyleSheet, View } from 'react-native';

import { Pulse } from '@/kit/motion/Pulse';
import { useTheme } from '@/kit/theme/useTheme';

const BUBBLES = [
  { width: '62%', height: 62, alignSelf: 'flex-end' },
  { width: '70%', height: 84, alignSelf: 'flex-start' },
  { width: '44%', height: 40, alignSelf: 'flex-end' },
] as const;

/** The shape of a chat whose messages are on their way. */
export function DmWaiting() {
  const { c } = useTheme();
  return (
    <View aria-busy style={styles.page}>
      {BUBBLES.map((bubble) => (
        <Pulse key={bubble.width} style={[styles.bubble, bubble, { backgroundColor: c.hairline }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', gap: 12, padding: 12, overflow: 'hidden' },
  bubble: { maxWidth: 360, borderRadius: 20 },
});
