import { View } from 'react-native';

import type { IconName } from '../icons/glyphNames';
import { Icon } from '../icons/Icon';
import { mix } from '../theme/colour';
import { useTheme } from '../theme/useTheme';

interface RowMarkProps {
  icon: IconName;
  /** Six hex digits. */
  color: string;
  size?: number;
}

/** An icon on a square in a tint of its own colour. */
export function RowMark({ icon, color, size = 36 }: RowMarkProps) {
  const { c, isDark } = useTheme();
  const isHex = /^#[0-9a-f]{6}$/i.test(color);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size >= 40 ? 10 : 9,
        borderCurve: 'continuous',
        alignItems: 'center',
        justifyContent: 'center',
        flexShrink: 0,
        backgroundColor: isHex ? mix(c.sheet, color, 0.14) : c.inset,
      }}
    >
      <Icon
        name={icon}
        size={Math.round(size * 0.5)}
        color={isHex ? mix(color, isDark ? '#FFFFFF' : '#000000', 0.25) : color}
      />
    </View>
  );
}
