import { View } from 'react-native';

import { KitIcon, type KitIconSize } from '../icons/KitIcon';

/** Points down while something is folded away, up while it shows. */
export const Fold = ({ open, size, color }: { open: boolean; size: KitIconSize; color: string }) => (
  <View style={{ transform: [{ rotate: open ? '-90deg' : '90deg' }] }}>
    <KitIcon name="chev" size={size} color={color} />
  </View>
);
