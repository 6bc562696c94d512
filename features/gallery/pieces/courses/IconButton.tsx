/*
 * Draws a small square button with just an icon, whose label is there for screen readers. The box
 * is 32 wide, and a hitSlop of 6 on each side makes the touch area 44.
 */
import { StyleSheet } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

interface IconButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  active?: boolean;
  /**
   * Wins over active for the icon's colour; the background follows active alone.
   */
  danger?: boolean;
}

export function IconButton({ icon, label, onPress, active = false, danger = false }: IconButtonProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={label}
      hitSlop={6}
      onPress={onPress}
      style={[styles.button, { backgroundColor: active ? c.primarySoft : c.surfaceMuted }]}
    >
      <Icon name={icon} size={15} color={danger ? 'danger' : active ? 'primary' : 'muted'} />
    </Press>
  );
}

const styles = StyleSheet.create({
  button: { width: 32, height: 32, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
});
