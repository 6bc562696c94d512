/*
 * Draws one selectable tile and reports presses; which tile is on is up to the parent. It has the
 * radio role, so a screen reader hears whether it is checked.
 */
import { StyleSheet } from 'react-native';

import { useInCard } from '@/kit/contexts';
import { AnyIcon, type AnyIconName } from '@/kit/icons/AnyIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface KindChoiceProps {
  icon: AnyIconName;
  label: string;
  on: boolean;
  onPress: () => void;
}

/** A tile for one kind of lesson or question; up to four share a line. */
export function KindChoice({ icon, label, on, onPress }: KindChoiceProps) {
  const { c } = useTheme();
  // Inside a card the resting tile takes the inset colour, elsewhere the sheet colour.
  const rest = useInCard() ? c.inset : c.sheet;
  return (
    <Press
      role="radio"
      accessibilityState={{ checked: on }}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: on ? c.primarySolid : rest }]}
    >
      <AnyIcon name={icon} size={22} color={on ? '#FFFFFF' : c.primary} />
      <Text variant="label" numberOfLines={1} style={{ color: on ? '#FFFFFF' : c.ink }}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * Four tiles at 21% take 84% and leave room for gaps; a fifth would make 105%. flexGrow then
 * shares out what is left of the line.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '21%',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 12,
    borderRadius: 16,
  },
});
