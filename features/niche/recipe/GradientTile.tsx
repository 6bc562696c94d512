import { View } from 'react-native';

import { AnyIcon, type AnyIconName } from '@/kit/icons/AnyIcon';
import { Grad } from '@/kit/pictures/Grad';
import { useTheme } from '@/kit/theme/useTheme';

export function GradientTile({ icon, size }: { icon: AnyIconName; size: number }) {
  const { c } = useTheme();
  return (
    <View style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      <Grad colors={c.gradient} radius={size >= 70 ? 14 : 13} />
      <View>
        <AnyIcon name={icon} size={Math.round(size * 0.45)} color="#FFFFFF" />
      </View>
    </View>
  );
}
