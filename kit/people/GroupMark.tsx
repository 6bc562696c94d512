/*
 * Paints a tile or disc in a group's colours and puts one white sign on it. `GroupMark` settles
 * shape and ground, `Face` picks the sign, and a small logo may sit on the corner. The ground is
 * either a gradient or, with `solid`, one flat colour.
 */
import { StyleSheet, View } from 'react-native';

import { Grad } from '../pictures/Grad';
import type { IconName } from '../icons/glyphNames';
import { Icon } from '../icons/Icon';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Img } from '../pictures/Img';
import { initialsOf } from './initialsOf';
import { NICHE_ICON } from '../cards/nicheMaps';
import { Text } from '../text/Text';
import { accentShades } from '../theme/accentShades';
import { font } from '../theme/font';
import type { NicheKey } from '../theme/niches';
import { ART_GRADIENTS, type TileTone } from '../theme/tileTones';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

const white = '#FFFFFF';

export interface GroupMarkProps {
  name: string;
  icon?: KitIconName;
  glyph?: IconName;
  niche?: NicheKey | null;
  /** A six-digit hex colour. */
  accent?: string;
  /**
   * Picks a ready gradient and wins over `accent`, but has no effect on a `solid` mark.
   */
  tone?: TileTone;
  size?: number;
  letters?: string;
  round?: boolean;
  /**
   * Also makes the mark round, whatever `round` says.
   */
  solid?: boolean;
  /** The community's logo, on the corner of its group's mark. */
  badgeUri?: string | null;
}

/**
 * Size 38 is a case of its own: the formula would give 12, not 14. Size 46 gives 14 and 72 gives
 * 22.
 */
function cornersOf(size: number, isRound: boolean) {
  if (isRound) return size / 2;
  return size === 38 ? 14 : Math.round((size * 14) / 46);
}

/**
 * The steps are not even: 36 takes the body size like 46 to 71, while 38 to 45 take 13 and the
 * other small ones 12.
 */
function letterSize(size: number) {
  if (size >= 72) return 22;
  if (size >= 46 || size === 36) return fs.body;
  return size >= 38 ? 13 : 12;
}

/** The face of a group or community without a picture. */
export function GroupMark(props: GroupMarkProps) {
  const { accent, tone, size = 46, round = false, solid = false, badgeUri } = props;
  const { c, mode } = useTheme();
  const radius = cornersOf(size, round || solid);
  // The gradient runs from a shade made for the current mode to the accent itself; without an
  // accent the theme's pair is used.
  const own = accent ? [accentShades(accent, mode).top, accent] : [c.primaryTop, c.primary];
  const fill = solid && { backgroundColor: accent ?? c.primarySolid };
  return (
    <View style={[styles.mark, { width: size, height: size, borderRadius: radius }, fill]}>
      {solid ? null : <Grad colors={tone ? ART_GRADIENTS[tone] : own} radius={radius} />}
      <Face {...props} size={size} />
      {badgeUri ? (
        <View style={[styles.badge, { boxShadow: `0 0 0 2px ${c.sheet}` }]}>
          <Img uri={badgeUri} w={20} h={20} fallback={null} style={styles.badgePicture} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The first sign found wins: `glyph`, then the niche's icon, then `icon`, then `letters`, and last
 * the initials of the name.
 */
function Face({ name, icon, glyph, niche, size = 46, letters }: GroupMarkProps) {
  const drawn = glyph ?? (niche ? NICHE_ICON[niche] : undefined);
  if (drawn) return <Icon name={drawn} size={Math.round(size * 0.5)} color={white} fill={0.28} />;
  if (icon) return <KitIcon name={icon} size={size < 46 ? 's' : 'i'} color={white} />;
  return (
    <Text numberOfLines={1} style={[styles.letters, { fontSize: letterSize(size) }]}>
      {letters ?? initialsOf(name)}
    </Text>
  );
}

/**
 * The badge hangs 4 outside the mark, so the mark must not clip its content.
 */
const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center', flexShrink: 0, borderCurve: 'continuous' },
  letters: { fontFamily: font.rn.extrabold, lineHeight: lh.body, letterSpacing: 0, color: white },
  badge: { position: 'absolute', right: -4, bottom: -4, borderRadius: 6 },
  badgePicture: { width: 20, height: 20, borderRadius: 6 },
});
