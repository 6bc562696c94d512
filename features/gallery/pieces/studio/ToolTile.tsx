/*
 * Draws a pressable tile with an icon, a title of up to two lines and, if there is one, a count in
 * the corner. Whether it is selected comes from the caller, and that one flag changes the
 * background, the icon, the title colour and the state told to screen readers.
 */
import { StyleSheet } from 'react-native';

import { surfaceOf } from '@/kit/cards/surfaceOf';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { countLabel } from '@/kit/marks/countLabel';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

interface ToolTileProps {
  icon: KitIconName;
  title: string;
  /**
   * Missing and 0 are treated alike: no number is drawn and the spoken label is the title alone.
   * Otherwise the label speaks the full number, while the drawn one goes through countLabel.
   */
  count?: number;
  /** The count cannot wait. */
  urgent?: boolean;
  sel?: boolean;
  onPress: () => void;
}

/** A tool on a tile; the tiles of a row are equally wide. */
export function ToolTile({ icon, title, count, urgent = false, sel = false, onPress }: ToolTileProps) {
  const { c } = useTheme();
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={count ? `${title}, ${count}` : title}
      accessibilityState={{ selected: sel }}
      onPress={onPress}
      style={[styles.tile, surfaceOf(c, false), sel && { backgroundColor: c.primarySoft }]}
    >
      <KitIcon name={icon} size={25} color={sel ? c.primaryStrong : c.primary} />
      {count ? (
        <Text style={[styles.count, { color: urgent ? c.badge : c.primary }]}>{countLabel(count)}</Text>
      ) : null}
      <Text numberOfLines={2} style={[styles.title, { color: sel ? c.primaryStrong : c.ink }]}>
        {title}
      </Text>
    </Press>
  );
}

/**
 * The count is placed absolutely, so the icon and the title stay where they are when it comes or
 * goes. The zero minimum width lets a tile with a long title shrink to its equal share.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 0,
    minHeight: 112,
    paddingTop: 14,
    paddingRight: 12,
    paddingBottom: 12,
    paddingLeft: 14,
    borderRadius: radius.lg,
    borderCurve: 'continuous',
  },
  count: { position: 'absolute', top: 13, right: 14, fontFamily: font.rn.bold, fontSize: 13, lineHeight: 16 },
  title: { fontFamily: font.rn.semibold, fontSize: 14.5, lineHeight: 18, marginTop: 16 },
});
