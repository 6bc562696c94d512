/*
 * Draws a share button whose word comes from the locale strings and whose background follows the
 * surface it stands on. It only reports the press; what is shared, and how, is up to the caller's
 * handler.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { KitIcon } from '../../../icons/KitIcon';
import { Press } from '../../../press/Press';
import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { control } from '../../../theme/sizes';
import { useTheme } from '../../../theme/useTheme';

interface SharePillProps {
  onPress: () => void;
  /**
   * Picks the background: the soft primary tint on a card, and the sheet colour (dark mode) or
   * white (light mode) on a page.
   */
  on?: 'page' | 'card';
  /** What is read out instead of the word on it. */
  label?: string;
  /**
   * Comes last in the style list, so it can override the background and the padding too.
   */
  style?: StyleProp<ViewStyle>;
  compact?: boolean;
}

/**
 * `label` replaces only what a screen reader says; the visible word stays the same.
 */
export function SharePill({ onPress, on = 'page', label, style, compact = false }: SharePillProps) {
  const { c, isDark } = useTheme();
  const { share } = useStrings().redirectNL;
  const page = isDark ? c.sheet : '#FFFFFF';
  return (
    <Press
      role="button"
      accessibilityLabel={label ?? share}
      hitSlop={6}
      onPress={onPress}
      style={[
        styles.pill,
        compact && styles.compact,
        { backgroundColor: on === 'card' ? c.primarySoft : page },
        style,
      ]}
    >
      <KitIcon name="shareArrow" size={16} color={c.primaryStrong} />
      <Text numberOfLines={1} style={[styles.label, { color: c.primaryStrong }]}>
        {share}
      </Text>
    </Press>
  );
}

/**
 * Read from the shared mini control, so a change there resizes this pill too. `compact` only
 * narrows the side padding, from 13 to 11.
 */
const { height, radius, fontSize, lineHeight } = control.mini;
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 6,
    height,
    paddingHorizontal: 13,
    borderRadius: radius,
    flexShrink: 0,
  },
  compact: { paddingHorizontal: 11 },
  label: { fontFamily: font.rn.bold, fontSize, lineHeight, letterSpacing: 0 },
});
