/*
 * Draws a round close button and leaves the closing to its caller. The disc is 34 wide and hitSlop
 * asks for 8 more on each side, which gives a finger 50 to hit.
 */
import { StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

export function CloseX({ label, onPress }: { label: string; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={label}
      hitSlop={8}
      onPress={onPress}
      style={[styles.disc, { backgroundColor: c.inset }]}
    >
      <KitIcon name="x" size={16} stroke={2.4} color={c.ink} />
    </Press>
  );
}

const styles = StyleSheet.create({
  disc: { width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center' },
});
