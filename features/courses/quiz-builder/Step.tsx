import { StyleSheet } from 'react-native';

import { tapSlop } from '@/kit/buttons/tapSlop';
import { AnyIcon, type AnyIconName } from '@/kit/icons/AnyIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

interface StepProps {
  icon: AnyIconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

export function Step({ icon, label, disabled = false, onPress }: StepProps) {
  const { c } = useTheme();
  return (
    <Press
      role="button"
      aria-label={label}
      disabled={disabled}
      feel={disabled ? 'none' : 'control'}
      hitSlop={tapSlop(36)}
      onPress={onPress}
      style={[styles.step, { backgroundColor: c.inset }, disabled && styles.off]}
    >
      <AnyIcon name={icon} size={18} color={c.ink} />
    </Press>
  );
}

const styles = StyleSheet.create({
  step: { width: 36, height: 36, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.35 },
});
