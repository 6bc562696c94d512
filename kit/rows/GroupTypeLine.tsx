/*
 * Draws a short coloured text, with an icon in the same colour if one is given. Its size comes
 * from `slot` or, when that is left out, from the TypeLineInRowEnd context around it.
 */
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import type { Palette } from '../theme/palette';
import { useTheme } from '../theme/useTheme';

/** True where type lines stand beside a row's end and take its look. */
export const TypeLineInRowEnd = createContext(false);

/**
 * Functions rather than colours, since the palette is known only once useTheme has run in the
 * component. The keys also form TypeLineTone, so a tone added here is accepted by callers at once.
 */
const tones = {
  accent: (c: Palette) => c.accentInk,
  gold: (c: Palette) => c.gold.ink,
  grey: (c: Palette) => c.meta,
  green: (c: Palette) => c.mint.ink,
  red: (c: Palette) => c.red.ink,
};
export type TypeLineTone = keyof typeof tones;

interface GroupTypeLineProps {
  text: string;
  tone?: TypeLineTone;
  icon?: KitIconName;
  slot?: 'row' | 'meta' | boolean;
}

/** What kind of thing this is, in its colour. */
export function GroupTypeLine({ text, tone = 'accent', icon, slot }: GroupTypeLineProps) {
  const { c } = useTheme();
  const inRowEnd = useContext(TypeLineInRowEnd);
  // An explicit slot beats the context: false or "meta" gives the smaller line even inside a
  // provider set to true.
  const isRow = slot === undefined ? inRowEnd : slot === 'row' || slot === true;
  const color = tones[tone](c);
  const words = (
    <Text numberOfLines={1} style={[isRow ? styles.row : styles.line, { color }]}>
      {text}
    </Text>
  );
  if (!icon) return words;
  return (
    <View style={styles.beside}>
      <KitIcon name={icon} size="xs" color={color} />
      {words}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...typeStyle('type'), lineHeight: 22, flexShrink: 1 },
  line: { ...typeStyle('rowSub'), lineHeight: 18, flexShrink: 1 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
