import { View } from 'react-native';

import { usePlainIcons } from '../contexts';
import type { IconName } from './glyphNames';
import { Icon } from './Icon';
import { RichIcon } from './RichIcon';
import { useTheme } from '../theme/useTheme';

interface IconTileProps {
  icon: IconName;
  size?: number;
  /** "danger" is red; every other tone keeps the icon's own hue. */
  tone?: string;
}

/** The icon of a menu row: a tile, or the icon alone where the surroundings ask for plain ones. */
export function IconTile({ icon, size = 36, tone = 'hue' }: IconTileProps) {
  const { c, isDark } = useTheme();
  const isPlain = usePlainIcons();
  const isDanger = tone === 'danger';
  if (!isPlain || size >= 48) return <RichIcon icon={icon} size={size} hue={isDanger ? 'red' : undefined} />;
  const colour = isDark ? c.primaryStrong : c.primary;
  return (
    <View style={{ width: 20, alignItems: 'center', flexShrink: 0 }}>
      <Icon name={icon} size={20} color={isDanger ? c.danger : colour} />
    </View>
  );
}
