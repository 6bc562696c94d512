/*
 * Draws one action of a community as a round icon button, except for sharing, which becomes a pill
 * with its label. The icon name decides between the two before any colour is chosen, so the plain
 * look has no effect on the pill and the compact one none on the disc.
 */
import { StyleSheet } from 'react-native';

import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Press } from '@/kit/press/Press';
import { SharePill } from '@/kit/gallery/pieces/buttons/SharePill';
import { tapSlop } from '@/kit/buttons/tapSlop';
import { control } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

export interface CommunityAction {
  /**
   * Wins over icon when both are given. The name shareArrow turns the action into the pill.
   */
  kitIcon?: KitIconName;
  icon?: IconName;
  /**
   * Spoken for the disc, which shows no words. The conversation header uses it as a key too.
   */
  label: string;
  onPress: () => void;
}

interface HeaderActionProps {
  action: CommunityAction;
  compact?: boolean;
  plain?: boolean;
}

/** What can be done with a community, on its cover. Sharing says so in words. */
export function HeaderAction({ action, compact, plain = false }: HeaderActionProps) {
  const { c, isDark } = useTheme();
  const { kitIcon, icon, label, onPress } = action;
  if (kitIcon === 'shareArrow') return <SharePill label={label} compact={compact} onPress={onPress} />;
  // Plain puts the primary colour on a light or sheet ground; otherwise white stands on the solid
  // primary. Ink and ground change together, so that the icon stays visible.
  const ink = plain ? c.primary : '#FFFFFF';
  const ground = plain ? (isDark ? c.sheet : '#FFFFFF') : c.primarySolid;
  return (
    <Press
      feel="round"
      role="button"
      aria-label={label}
      hitSlop={tapSlop(SIDE)}
      onPress={onPress}
      style={[styles.disc, { backgroundColor: ground }]}
    >
      {kitIcon ? <KitIcon name={kitIcon} size={18} color={ink} /> : null}
      {icon && !kitIcon ? <Icon name={icon} size={18} color={ink} /> : null}
    </Press>
  );
}

/**
 * One measure for the width, the height, half of it for the round corners, and the touch margin.
 */
const SIDE = control.mini.height;

const styles = StyleSheet.create({
  disc: {
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  },
});
