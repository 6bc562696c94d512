/*
 * Draws a short word between two thin rules, in colours picked for the light or dark theme, and
 * hides the whole row from screen readers.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Between two ways to go on. */
export function AuthOr() {
  const { c, isDark } = useTheme();
  const { or } = useStrings().authCalm;
  const line = [styles.line, { backgroundColor: isDark ? 'rgba(255,255,255,0.10)' : 'rgba(13,17,28,0.10)' }];
  return (
    <View aria-hidden style={styles.row}>
      <View style={line} />
      <Text style={[typeStyle('label'), { color: isDark ? c.meta : '#8A91A2' }]}>{or}</Text>
      <View style={line} />
    </View>
  );
}

/**
 * Both rules take flex 1, so they share equally the width that the word leaves, and the word stays
 * in the middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  line: { flex: 1, height: 1 },
});
