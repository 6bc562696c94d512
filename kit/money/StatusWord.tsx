/*
 * Draws one line of bold text in the ink of its tone.
 */
import { StyleSheet } from 'react-native';

import { Text } from '../text/Text';
import { CHAT } from '../theme/chatLook';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

export type StatusWordTone = 'urgent' | 'good' | 'blue' | 'meta';

/** How a payment stands, in a word. */
export function StatusWord({ text, tone = 'meta' }: { text: string; tone?: StatusWordTone }) {
  const { c, mode } = useTheme();
  // Built at each render because the inks follow the theme, and urgent is looked up by mode. A
  // tone that is not in this table falls back to meta below.
  const inks = { urgent: CHAT.urgent[mode], good: c.mint.ink, blue: c.primaryStrong, meta: c.meta };
  return (
    <Text numberOfLines={1} style={[styles.word, { color: inks[tone] ?? c.meta }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  word: { fontFamily: font.rn.bold, fontSize: 13, lineHeight: 18, flexShrink: 0 },
});
