/*
 * The building blocks that cards are stacked from: a hairline, a padded block that starts with
 * one, and a row with a picture beside a column. Padding follows the compact setting, so blocks
 * line up with each other in both variants.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useHubCompact } from '../../frame/hubVariant';
import { CHAT_PAD, HUB_PAD } from '../../frame/pads';
import { useV8Ink } from '../useV8Ink';

export function HubRule() {
  const { edge } = useV8Ink();
  return <View style={[styles.rule, { backgroundColor: edge }]} />;
}

interface HubSectionProps {
  children?: ReactNode;
  /**
   * Turn it off for the first block of a card, where no line should stand above.
   */
  rule?: boolean;
  gap?: number;
  /**
   * Applied last, so it overrides both the padding and the gap.
   */
  style?: StyleProp<ViewStyle>;
}

/** One block of a card. */
export function HubSection({ children, rule = true, gap = 4, style }: HubSectionProps) {
  const compact = useHubCompact();
  return (
    <>
      {rule ? <HubRule /> : null}
      <View style={[compact ? styles.compact : styles.block, { gap }, style]}>{children}</View>
    </>
  );
}

/**
 * The column takes the remaining width and may shrink below its content, which lets long texts be
 * cut or wrapped beside the thumb.
 */
export const HubSide = ({ thumb, children }: { thumb: ReactNode; children?: ReactNode }) => (
  <View style={styles.side}>
    {thumb}
    <View style={styles.column}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  rule: { height: 1 },
  block: { paddingHorizontal: HUB_PAD, paddingVertical: 13 },
  compact: { paddingHorizontal: CHAT_PAD, paddingVertical: 11 },
  side: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  column: { flex: 1, minWidth: 0, gap: 4 },
});
