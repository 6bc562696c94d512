/*
 * Draws the unread words between two thin lines that share the width left over. A screen reader
 * meets it as a heading with the same words. The row above it decides where it stands and how much
 * space it gets.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

/** Stands above the oldest unread message. */
export function UnreadLine() {
  const { c } = useTheme();
  const { chatOrder } = useStrings();
  // One element, placed twice below. It holds no state, so both sides can share it.
  const rule = <View style={[styles.rule, { backgroundColor: c.hairline }]} />;
  return (
    <View role="heading" accessibilityLabel={chatOrder.unread} style={styles.line}>
      {rule}
      <ScaledText numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.words, { color: c.primary }]}>
        {chatOrder.unread}
      </ScaledText>
      {rule}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingTop: 14, paddingBottom: 4 },
  rule: { flex: 1, height: 1 },
  words: { fontFamily: font.rn.semibold, fontSize: fs.chatStamp, lineHeight: lh.chatStamp },
});
