import { View } from 'react-native';

import { usePlainMoneyMarks } from '../contexts';
import { KitIcon, type KitIconSize } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { useTheme } from '../theme/useTheme';

interface IoMarkProps {
  dir: 'in' | 'out';
  icon?: KitIconName;
  iconSize?: KitIconSize;
  danger?: boolean;
}

/** Money, or anything else, that came in or went out. */
export function IoMark({ dir, icon, iconSize = 's', danger = false }: IoMarkProps) {
  const { c } = useTheme();
  const isPlain = usePlainMoneyMarks();
  const pair = danger ? c.red : dir === 'in' ? c.mint : { ink: c.ink2, tint: c.inset };
  const drawn = icon ?? (dir === 'in' ? 'arrowin' : 'arrowout');
  const mark = <KitIcon name={drawn} size={isPlain ? 'i' : iconSize} color={pair.ink} />;
  if (isPlain) return mark;
  const disc = { width: 40, height: 40, borderRadius: 20, backgroundColor: pair.tint };
  return (
    <View style={[{ alignItems: 'center', justifyContent: 'center', flexShrink: 0 }, disc]}>{mark}</View>
  );
}
