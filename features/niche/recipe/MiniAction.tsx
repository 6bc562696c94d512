import { StyleSheet } from 'react-native';

import { AnyIcon, type AnyIconName } from '@/kit/icons/AnyIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface MiniActionProps {
  title: string;
  icon?: AnyIconName;
  solid?: boolean;
  onPress: () => void;
}

/** The pill button of a card. */
export function MiniAction({ title, icon, solid = false, onPress }: MiniActionProps) {
  const { c } = useTheme();
  const { tint, ink } = solid ? { tint: c.primarySolid, ink: '#FFFFFF' } : c.secondary.card;
  return (
    <Press
      role="button"
      feel="none"
      hitSlop={4}
      {...instantPress}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.pill, { backgroundColor: tint }, pressed && styles.pressed]}
    >
      {icon ? <AnyIcon name={icon} size={14} color={ink} /> : null}
      <Text numberOfLines={1} style={[styles.title, { color: ink }]}>
        {title}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
  },
  pressed: { opacity: 0.85, transform: [{ scale: 0.97 }] },
  title: { ...typeStyle('chip'), flexShrink: 1 },
});
