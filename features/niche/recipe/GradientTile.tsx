import { View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { useTheme } from '@/kit/theme/useTheme';

export function GradientTile({ icon, size }: { icon: KitIconName; size: number }) {
  const { c } = useTheme();
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      <Grad colors={c.gradient} radius={size >= 70 ? 14 : 13} />
      <View>
        <KitIcon name={icon} size={Math.round(size * 0.45)} color="#FFFFFF" />
      </View>
    </View>
  );
}
