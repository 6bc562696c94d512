/*
 * Draws one reaction as a pill with its glyph and count, in a regular and a small size. The pill
 * keeps no state: count, selection and handlers come from the caller, so a press changes its look
 * only through new props. The selected colours are the same in both sizes.
 */
import { StyleSheet } from 'react-native';

import { compactCount } from '@/core/format/compactCount';
import { V8 } from '@/features/cards/kit/V8';
import { useV8Ink } from '@/features/cards/kit/useV8Ink';
import { Press } from '@/kit/press/Press';
import type { ReactionKind } from '@/kit/marks/reactions';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { ReactionGlyph } from './ReactionGlyph';

interface ReactionPillProps {
  kind: ReactionKind;
  count: number;
  mine: boolean;
  small: boolean;
  label: string;
  /**
   * Without it the pill is announced as disabled, yet a long press still works when `onLongPress`
   * is given, because `Press` is disabled only when both are missing.
   */
  onPress?: () => void;
  onLongPress?: () => void;
}

/** How many gave a reaction; tinted once I did. */
export function ReactionPill({ kind, count, mine, small, label, onPress, onLongPress }: ReactionPillProps) {
  const { c } = useTheme();
  const ink = useV8Ink();
  // The spoken label holds the full count, even 0, while the visible number is compacted and left
  // out at 0. Later styles win, so `small` has to follow `pill`. The transparent border keeps its
  // width, so selecting a pill does not change its size.
  return (
    <Press
      role="button"
      accessibilityLabel={`${label} ${count}`}
      accessibilityState={{ selected: mine, disabled: !onPress }}
      hitSlop={small ? { top: 6, bottom: 12, left: 2, right: 2 } : 8}
      disabled={!onPress && !onLongPress}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[
        styles.pill,
        small && styles.small,
        mine
          ? { backgroundColor: c.primarySoft, borderColor: c.primary }
          : { backgroundColor: small ? c.sheet : c.inset, borderColor: small ? ink.edge : 'transparent' },
      ]}
    >
      <ReactionGlyph emoji={kind.emoji} size={small ? 14 : 16} />
      {count > 0 ? (
        <ScaledText
          style={[small ? styles.smallCount : V8.react, { color: mine ? c.primaryStrong : ink.count }]}
        >
          {compactCount(count)}
        </ScaledText>
      ) : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    height: 28,
    minWidth: 40,
    paddingHorizontal: 10,
    borderRadius: 14,
    borderWidth: 1,
  },
  small: { height: 24, minWidth: 0, gap: 3, paddingHorizontal: 7, borderRadius: 12 },
  smallCount: { ...V8.react, fontFamily: font.rn.semibold, fontSize: 12, lineHeight: 15 },
});
