/*
 * Draws one community of a rail as a button, with its name and unread count or as a logo alone.
 * The row keeps no state: what it shows, whether it is lit and what a press does come from the
 * community it is given.
 */
import { StyleSheet } from 'react-native';

import { Count } from '@/kit/marks/Count';
import { Logo } from '@/kit/marks/Logo';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { RailCommunity } from './RailItem';

interface RailCommunityRowProps {
  community: RailCommunity;
  /** The logo alone. */
  compact?: boolean;
}

/** A community in a rail: one press away from every page. */
export function RailCommunityRow({ community, compact }: RailCommunityRowProps) {
  const { c } = useTheme();
  const { name, logoUri, unread, accent, on, onPress } = community;
  // The label names the button in the compact form too, where no text is drawn. An unread count of
  // 0 gives null rather than the number, which React Native would refuse outside a text.
  return (
    <Press
      role="button"
      aria-label={name}
      accessibilityState={{ selected: on }}
      onPress={onPress}
      style={[styles.row, compact && styles.compact, on && { backgroundColor: c.inset }]}
    >
      <Logo name={name} uri={logoUri} accent={accent} size={compact ? 34 : 28} />
      {compact ? null : (
        <>
          <Text numberOfLines={1} style={[styles.name, { color: on ? c.ink : c.ink2 }]}>
            {name}
          </Text>
          {unread ? <Count n={unread} size="sm" color={accent} /> : null}
        </>
      )}
    </Press>
  );
}

/**
 * `compact` follows `row` in the style list and so overrides it. In `name`, `minWidth: 0` lets a
 * long name shrink to one cut line, so that the count keeps its room.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 10,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  compact: { justifyContent: 'center', paddingHorizontal: 0, minHeight: 46 },
  name: { ...typeStyle('item'), flex: 1, minWidth: 0 },
});
