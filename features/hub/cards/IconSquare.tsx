import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { useTheme } from '@/kit/theme/useTheme';

interface IconSquareProps {
  icon: IconName;
  size?: number;
  tint?: string;
  ink?: string;
}

export function IconSquare({ icon, size = 40, tint, ink }: IconSquareProps) {
  const { c } = useTheme();
  const box = {
    width: size,
    height: size,
    borderRadius: Math.round(size * 0.3),
    backgroundColor: tint ?? c.inset,
  };
  return (
    <View style={[styles.square, box]}>
      <Icon name={icon} size={Math.round(size / 2)} color={ink ?? c.primary} />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
});
