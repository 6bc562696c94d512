/*
 * Draws an icon on a faint patch of its own colour, as a circle or, under a SquareTiles provider,
 * as a rounded square. A kind supplies both colour and icon from KIND_HUES, and an explicit hue or
 * icon overrides its half.
 */
import { createContext, useContext } from 'react';
import { View } from 'react-native';

import type { GroupKind } from '../people/groupKindOf';
import { KitIcon } from './KitIcon';
import type { KitIconName } from './kitIcons';
import { useIsDark } from '../theme/useTheme';

export const KIND_HUES: Record<GroupKind, { color: string; icon: KitIconName }> = {
  channel: { color: '#2563EB', icon: 'mega' },
  open: { color: '#0B7A5C', icon: 'groups' },
  private: { color: '#7C3AED', icon: 'lock' },
  paid: { color: '#B45309', icon: 'star' },
  challenge: { color: '#E8481C', icon: 'trophy' },
};

/**
 * Replaces the size prop wherever tiles are square.
 */
export const SQUARE_TILE = 48;
/** True where kind circles are drawn as square tiles. */
export const SquareTiles = createContext(false);

interface KindCircleProps {
  kind?: GroupKind;
  /** A six-digit hex colour. */
  hue?: string;
  icon?: KitIconName;
  size?: number;
}

/** What kind of thing a row is. */
export function KindCircle({ kind, hue, icon, size = 44 }: KindCircleProps) {
  const isDark = useIsDark();
  const isSquare = useContext(SquareTiles);
  const known = kind && KIND_HUES[kind];
  // The hue goes first, then the kind's colour, then a blue for rows with neither.
  const color = hue ?? known?.color ?? '#2563EB';
  const side = isSquare ? SQUARE_TILE : size;
  // The two digits added to the colour are its alpha: 40 is 64 of 255, about 25%, and 1F is about
  // 12%. This is why a hue needs exactly six digits. The margin of -2 lets a 48 high tile take up
  // 44 in its row, the same as a circle of default size.
  const face = {
    width: side,
    height: side,
    borderRadius: isSquare ? 12 : side / 2,
    marginVertical: isSquare ? -2 : 0,
    backgroundColor: color + (isDark ? '40' : '1F'),
  };
  return (
    <View style={[{ alignItems: 'center', justifyContent: 'center', flexShrink: 0 }, face]}>
      <KitIcon
        name={icon ?? known?.icon ?? 'groups'}
        size={isSquare ? 22 : Math.round(size / 2)}
        color={color}
      />
    </View>
  );
}
