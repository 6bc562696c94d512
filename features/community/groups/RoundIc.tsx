/*
 * Draws an icon on a disc 40 across. The disc's tint and the icon's ink come from one entry of
 * TILE_TONES, so they change together with the theme's mode.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

export function RoundIc({ icon, tone }: { icon: KitIconName; tone: TileTone }) {
  const { tint, ink } = TILE_TONES[useTheme().mode][tone];
  return (
    <View style={[styles.disc, { backgroundColor: tint }]}>
      <KitIcon name={icon} size="s" color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
