import { View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface KickerProps {
  text: string;
  icon?: KitIconName;
  color?: string;
  /** A logo stands beside the line: it then has no icon. */
  logoUri?: string | null;
}

/** A small line above a title. */
export function Kicker({ text, icon, color, logoUri }: KickerProps) {
  const { c } = useTheme();
  const ink = color ?? c.accentInk;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 5 }}>
      {icon && !logoUri ? <KitIcon name={icon} size="xs" color={ink} /> : null}
      <Text numberOfLines={1} style={[typeStyle('kick'), { color: ink, flexShrink: 1 }]}>
        {text}
      </Text>
    </View>
  );
}
