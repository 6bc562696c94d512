/*
 * Draws one line of small bold text in a colour chosen by its tone.
 */
import { StyleSheet } from 'react-native';

import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import type { Palette } from '../../../theme/palette';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';

/**
 * Functions instead of plain colours, because the palette is known only once the theme is read
 * during render. The keys are also the allowed values of `tone`, so a new entry here widens the
 * prop by itself.
 */
const inks = {
  accent: (c: Palette) => c.primaryStrong,
  mint: (c: Palette) => c.mint.ink,
  gold: (c: Palette) => c.gold.ink,
  red: (c: Palette) => c.red.ink,
  muted: (c: Palette) => c.meta,
};

/** How something stands, in one word. */
export function StatusText({ label, tone = 'muted' }: { label: string; tone?: keyof typeof inks }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[styles.word, { color: inks[tone](c) }]}>
      {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  word: { fontFamily: font.rn.bold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
});
