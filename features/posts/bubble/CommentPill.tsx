/*
 * Draws a small pressable pill with a comment icon and a shortened count. The press is handed to
 * the caller, and colours come from the theme and the card ink. A count of 0 is drawn too, so
 * hiding it is up to the caller.
 */
import { StyleSheet } from 'react-native';

import { compactCount } from '@/core/format/compactCount';
import { useStrings } from '@/core/locale/useStrings';
import { V8 } from '@/features/cards/kit/V8';
import { useV8Ink } from '@/features/cards/kit/useV8Ink';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import { V8Icon } from '@/kit/chat/V8Icon';

/** How many answered a post of a chat, beside its reactions. */
export function CommentPill({ count, onPress }: { count: number; onPress: () => void }) {
  const { c } = useTheme();
  const ink = useV8Ink();
  // The label gets the full count, the text the compact one. With 6 above and 12 below, a pill 24
  // high takes presses over 42.
  return (
    <Press
      role="button"
      accessibilityLabel={useStrings().postLines.comment(count)}
      hitSlop={{ top: 6, bottom: 12, left: 2, right: 6 }}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: c.sheet, borderColor: ink.edge }]}
    >
      <V8Icon name="comment" size={13} stroke={2.1} color={ink.time} />
      <ScaledText style={[styles.count, { color: ink.count }]}>{compactCount(count)}</ScaledText>
    </Press>
  );
}

/**
 * The size and line height must follow the spread to win over those of V8.react.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 24,
    paddingHorizontal: 8,
    borderRadius: 12,
    borderWidth: 1,
  },
  count: { ...V8.react, fontSize: 12, lineHeight: 15 },
});
