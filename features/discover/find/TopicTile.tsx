import { StyleSheet } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface TopicTileProps {
  label: string;
  icon: KitIconName;
  iconColor?: string;
  on: boolean;
  onPress: () => void;
}

export function TopicTile({ label, icon, iconColor, on, onPress }: TopicTileProps) {
  const { c } = useTheme();
  const ground = on
    ? { backgroundColor: c.primarySoft, borderColor: c.primary }
    : { backgroundColor: c.sheet };
  return (
    <Press
      role="button"
      aria-label={label}
      accessibilityState={{ selected: on }}
      onPress={onPress}
      style={[styles.tile, ground]}
    >
      <KitIcon name={icon} size={24} color={on ? c.primaryStrong : (iconColor ?? c.ink)} />
      <Text numberOfLines={2} style={[styles.label, { color: on ? c.primaryStrong : c.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    minWidth: 80,
    maxWidth: 160,
    alignItems: 'center',
    gap: 6,
    paddingVertical: 12,
    paddingHorizontal: 8,
    borderRadius: 18,
    borderWidth: 1.5,
    borderColor: 'transparent',
  },
  label: { ...typeStyle('mini'), textAlign: 'center' },
});
