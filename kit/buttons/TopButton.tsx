import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { useOnPopup } from '../contexts';
import { CountBadge } from '../marks/Count';
import { tap } from '../feedback';
import type { IconName } from '../icons/glyphNames';
import { Icon } from '../icons/Icon';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Press } from '../press/Press';
import { surfaceOf } from '../cards/surfaceOf';
import { tapSlop } from './tapSlop';
import { useTheme } from '../theme/useTheme';

/** The size of the top buttons below. */
export const TopButtonSize = createContext(40);
/** Their size on tab screens. */
export const TAB_BUTTON = 42;
export const BACK_STROKE = 2.1;

interface TopButtonProps {
  /** What a screen reader says. */
  label: string;
  onPress: () => void;
  kitIcon?: KitIconName;
  icon?: IconName;
  /** The icon in the community's colour. */
  tint?: boolean;
  /** White on dark glass, for pictures of any colour. */
  glass?: boolean;
  inset?: boolean;
  size?: number;
  badge?: number;
  /** Filled with the community's colour: the main action of its bar. */
  solid?: boolean;
}

/** The round button of all top bars. */
export function TopButton({
  label,
  onPress,
  kitIcon,
  icon,
  tint,
  glass,
  inset,
  size,
  badge,
  solid,
}: TopButtonProps) {
  const { c } = useTheme();
  const standard = useContext(TopButtonSize);
  const sunk = useOnPopup() || inset;
  const side = size ?? standard;
  const ink = glass || solid ? '#FFFFFF' : tint ? c.primary : c.ink;
  const drawn = side >= 40 ? 22 : 24;
  const fill = glass ? 'rgba(13,17,28,0.5)' : solid && c.primarySolid;
  const face = fill ? { backgroundColor: fill } : surfaceOf(c, Boolean(sunk));
  const button = (
    <Press
      feel="round"
      role="button"
      aria-label={label}
      hitSlop={tapSlop(side)}
      onPress={() => {
        onPress();
        tap();
      }}
      style={[styles.disc, { width: side, height: side, borderRadius: side / 2 }, face]}
    >
      {kitIcon ? (
        <KitIcon
          name={kitIcon}
          size={drawn}
          stroke={kitIcon === 'back' ? BACK_STROKE : undefined}
          color={ink}
        />
      ) : null}
      {icon && !kitIcon ? <Icon name={icon} size={drawn} color={ink} /> : null}
    </Press>
  );
  if (!badge) return button;
  return (
    <View style={{ width: side, height: side }}>
      {button}
      <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
        <CountBadge n={badge} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 } });
