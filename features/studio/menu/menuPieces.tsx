/*
 * Draws the pressable parts of the creator's menu: rows for what waits, tiles for tools and round
 * buttons for its head. They hold no state and leave each press to the caller. Tiles and round
 * buttons ask `useOnPopup` whether they lie on a popup and choose their surface by the answer, so
 * the same part can be used on a page and in a sheet.
 */
import { StyleSheet, View } from 'react-native';

import { tapSlop } from '@/kit/buttons/tapSlop';
import { useOnPopup } from '@/kit/contexts';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { RowMark } from '@/kit/creatorTools/RowMark';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Count } from '@/kit/marks/Count';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface NeedRowProps {
  icon: IconName;
  /** Six hex digits. */
  color: string;
  title: string;
  sub: string;
  /**
   * Keeps the background that the row otherwise has only while pressed; off when left out.
   */
  selected?: boolean;
  onPress: () => void;
}

/** Something that waits for the creator. */
export function NeedRow({ icon, color, title, sub, selected = false, onPress }: NeedRowProps) {
  const { c } = useTheme();
  return (
    <Press
      feel="none"
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.need, (pressed || selected) && { backgroundColor: c.inset }]}
    >
      <RowMark icon={icon} color={color} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </Text>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {sub}
        </Text>
      </View>
      <Icon name="chevron-right" size={16} color={c.ink3} />
    </Press>
  );
}

interface MenuTileProps {
  icon: KitIconName;
  color: string;
  name: string;
  /**
   * Both 0 and undefined leave the badge out.
   */
  badge?: number;
  /** Its page is open. */
  on: boolean;
  /**
   * Runs when the finger goes down, ahead of `onPress`, which leaves time to start loading. Both
   * handlers reach `Press` through the `press` rest object.
   */
  onPressIn: () => void;
  onPress: () => void;
}

/** A tool in the menu. */
export function MenuTile({ icon, color, name, badge, on, ...press }: MenuTileProps) {
  const { c } = useTheme();
  // On a popup every tile gets the surface that elsewhere marks the open one. The open tile
  // therefore takes `c.sel` on top there, or it would look like its neighbours.
  const onPopup = useOnPopup();
  return (
    <Press
      {...press}
      feel="wide"
      role="button"
      aria-label={name}
      accessibilityState={{ selected: on }}
      style={[styles.tile, surfaceOf(c, on || onPopup), on && onPopup && { backgroundColor: c.sel }]}
    >
      <KitIcon name={icon} size={26} color={color} />
      <Text numberOfLines={1} style={[typeStyle('pill'), { color: c.ink }]}>
        {name}
      </Text>
      {badge ? (
        <View style={styles.badge}>
          <Count n={badge} size="sm" />
        </View>
      ) : null}
    </Press>
  );
}

interface RoundButtonProps {
  icon: KitIconName;
  label: string;
  onPress: () => void;
  /**
   * Takes the primary colour with its matching ink, whatever surface lies below.
   */
  filled?: boolean;
}

/**
 * Width and height of the button. The corner radius is half of it, 22, and `tapSlop` gets the same
 * number, so a new size needs a change only here.
 */
const ROUND = 44;

export function RoundButton({ icon, label, onPress, filled = false }: RoundButtonProps) {
  const { c } = useTheme();
  const sunk = useOnPopup();
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={label}
      hitSlop={tapSlop(ROUND)}
      onPress={onPress}
      style={[styles.round, filled ? { backgroundColor: c.primary } : surfaceOf(c, sunk)]}
    >
      <KitIcon name={icon} size={20} color={filled ? c.primaryInk : c.ink} />
    </Press>
  );
}

/**
 * The tile's widths give three in a row: at 320 wide, three bases of 96 and two gaps of 8 take
 * 304, and growing shares out the other 16. A fourth would not fit and wraps. The limit of 32%,
 * here about 102, keeps a lone tile in the last row from filling it.
 */
const styles = StyleSheet.create({
  need: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0 },
  tile: {
    flexGrow: 1,
    flexBasis: '30%',
    maxWidth: '32%',
    minWidth: 0,
    gap: 8,
    paddingVertical: 14,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  badge: { position: 'absolute', top: 10, right: 10 },
  round: {
    width: ROUND,
    height: ROUND,
    borderRadius: ROUND / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
