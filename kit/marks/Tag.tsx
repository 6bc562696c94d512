/*
 * Draws a short label, after an icon if one is given, in one of several tones. A table maps each
 * tone to a function that turns the palette into an ink for word and icon, a tint for the ground
 * and an edge for the border. The component calls the function of its tone with the current
 * palette and lays the result over the fixed measures; the caller's style comes last and wins.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import type { Palette } from '../theme/palette';
import { useTheme } from '../theme/useTheme';

/** The gold of marks is too pale for words of this size on a light tint. */
const GOLD_WORDS = '#9A6200';

/**
 * These are functions because the palette depends on the theme and is known only at render. Each
 * result has all three keys, so that they can be destructured alike, with undefined for a part
 * that is not drawn: line has an edge and no tint.
 */
const looks = {
  plain: (c: Palette) => ({ ink: c.ink2, tint: c.inset, edge: undefined }),
  track: (c: Palette) => ({ ink: c.ink2, tint: c.track, edge: undefined }),
  line: (c: Palette) => ({ ink: c.ink2, tint: undefined, edge: c.line }),
  soft: (c: Palette) => ({ ink: c.primaryStrong, tint: c.primarySoft, edge: undefined }),
  accent: (c: Palette) => ({ ink: '#FFFFFF', tint: c.primarySolid, edge: undefined }),
  mint: (c: Palette) => ({ ...c.mint, edge: undefined }),
  gold: (c: Palette) => ({
    ink: c.mode === 'light' ? GOLD_WORDS : c.gold.ink,
    tint: c.gold.tint,
    edge: undefined,
  }),
  danger: (c: Palette) => ({ ...c.red, edge: undefined }),
};
/**
 * Derived from the table, so a tone added there is allowed in the prop at once.
 */
export type TagTone = keyof typeof looks;

interface TagProps {
  label: string;
  tone?: TagTone;
  icon?: KitIconName;
  style?: StyleProp<ViewStyle>;
}

/** A short word about the state of a thing. */
export function Tag({ label, tone = 'plain', icon, style }: TagProps) {
  const { c } = useTheme();
  const { ink, tint, edge } = looks[tone](c);
  return (
    <View
      style={[
        styles.tag,
        { backgroundColor: tint },
        edge ? { borderWidth: 1, borderColor: edge } : null,
        style,
      ]}
    >
      {icon ? <KitIcon name={icon} size={12} stroke={2.2} color={ink} /> : null}
      <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 22,
    paddingHorizontal: 8,
    borderRadius: 7,
    flexShrink: 0,
  },
  label: { ...typeStyle('pill'), fontSize: 12, lineHeight: 16 },
});
