/*
 * Draws a kit icon in the primary colour unless another is given, inside a view that keeps a tight
 * row from squeezing it.
 */
import { View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { useTheme } from '../theme/useTheme';

interface PlainMarkProps {
  icon: KitIconName;
  color?: string;
  size?: number;
}

/** An icon without a tile around it. */
export function PlainMark({ icon, color, size = 24 }: PlainMarkProps) {
  const { c } = useTheme();
  return (
    <View style={{ flexShrink: 0 }}>
      <KitIcon name={icon} size={size} color={color ?? c.primary} />
    </View>
  );
}
