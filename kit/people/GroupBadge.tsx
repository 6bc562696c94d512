import { StyleSheet, View } from 'react-native';

import { type GroupKind, groupKindOf } from './groupKindOf';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { TILE_TONES, type TileTone } from '../theme/tileTones';
import { useTheme } from '../theme/useTheme';

const looks = {
  channel: ['mega', 'blue'],
  paid: ['crown', 'gold'],
  challenge: ['flag', 'orange'],
  private: ['lock', 'violet'],
  open: ['chat', 'green'],
} satisfies Record<GroupKind, [KitIconName, TileTone]>;

const RING = 2;

interface GroupBadgeProps {
  type: string;
  size?: number;
  /** The colour of what the badge stands on. */
  ringColor?: string;
}

/** A small disc that tells a group's type. It sits on the lower right corner of its parent, the group's mark. */
export function GroupBadge({ type, size = 16, ringColor }: GroupBadgeProps) {
  const { c } = useTheme();
  const [icon, tone] = looks[groupKindOf({ type })];
  const side = size + 2 * RING;
  const colours = { backgroundColor: TILE_TONES.light[tone].ink, borderColor: ringColor ?? c.sheet };
  return (
    <View aria-hidden style={[styles.badge, colours, { width: side, height: side }]}>
      <KitIcon name={icon} size={Math.round(size * 0.62)} stroke={2.4} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    borderWidth: RING,
    borderRadius: 99,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
