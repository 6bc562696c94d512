import { View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { useTheme } from '../theme/useTheme';

/** An icon on a round ground: in the page's tint, or white on a colour of its own. */
export function LDisc({ icon, size = 48, color }: { icon: KitIconName; size?: number; color?: string }) {
  const { c } = useTheme();
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        alignItems: 'center',
        justifyContent: 'center',
        flexShrink: 0,
        backgroundColor: color ?? c.primarySoft,
      }}
    >
      <KitIcon name={icon} size={Math.round(size * 0.46)} color={color ? '#FFFFFF' : c.primary} />
    </View>
  );
}
