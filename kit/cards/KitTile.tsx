import { StyleSheet, View } from 'react-native';

import { Grad } from '../pictures/Grad';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { ART_GRADIENTS, TILE_TONES, type TileTone } from '../theme/tileTones';
import { useTheme } from '../theme/useTheme';

export interface KitTileProps {
  icon?: KitIconName;
  /** Drawn in place of an icon. */
  letters?: string;
  /** Without a tone the tile takes the community's soft colour. */
  tone?: TileTone | 'mint';
  /** Fills the tile with a gradient; its icon is white. */
  art?: TileTone;
  size?: number;
  round?: boolean;
  /** The community's soft colour, whatever the tone. */
  soft?: boolean;
  /** The tone's full colour, with a white icon. */
  solid?: boolean;
  /** The icon alone. */
  bare?: boolean;
}

/** A tinted tile with an icon, at the start of a row. */
export function KitTile({ icon, letters, tone, art, size = 40, round, soft, solid, bare }: KitTileProps) {
  const { c, mode } = useTheme();
  const pair =
    tone && !soft
      ? TILE_TONES[mode][tone === 'mint' ? 'green' : tone]
      : { tint: c.primarySoft, ink: c.primaryStrong };
  const full = tone && !soft ? TILE_TONES.light[tone === 'mint' ? 'green' : tone].ink : c.primarySolid;
  const isFull = (solid || art) && !bare;
  const ink = isFull ? '#FFFFFF' : pair.ink;
  const radius = round ? size / 2 : Math.round((size * 14) / 46);
  const fill = { backgroundColor: bare ? undefined : solid ? full : pair.tint };
  return (
    <View style={[styles.tile, { width: size, height: size, borderRadius: radius }, fill]}>
      {art && !bare ? <Grad colors={ART_GRADIENTS[art]} radius={radius} /> : null}
      {letters ? (
        <Text numberOfLines={1} style={[styles.letters, { color: ink, fontSize: Math.round(size * 0.36) }]}>
          {letters}
        </Text>
      ) : null}
      {icon && !letters ? <KitIcon name={icon} size={Math.round(size * 0.5)} color={ink} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', flexShrink: 0, borderCurve: 'continuous' },
  letters: { fontFamily: font.rn.extrabold, letterSpacing: 0 },
});
