import { View } from 'react-native';

import { usePlainMoneyMarks } from '../contexts';
import { Icon } from '../icons/Icon';
import { KitIcon } from '../icons/KitIcon';
import { useTheme } from '../theme/useTheme';

/** Money that came in or went out. */
export function MoneyArrow({ dir, size = 36 }: { dir?: string; size?: number }) {
  const { c } = useTheme();
  const plain = usePlainMoneyMarks();
  const isIn = dir === 'in';
  if (plain) {
    return <KitIcon name={isIn ? 'arrowin' : 'arrowout'} size={22} color={isIn ? c.mint.ink : c.meta} />;
  }
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        alignItems: 'center',
        justifyContent: 'center',
        flexShrink: 0,
        backgroundColor: isIn ? c.mint.tint : c.inset,
      }}
    >
      <Icon
        name={isIn ? 'arrow-down-left' : 'arrow-up-right'}
        size={Math.round(size * 0.5)}
        color={isIn ? c.mint.ink : c.ink2}
      />
    </View>
  );
}
