/*
 * Draws a small icon centred in a 40 by 40 tinted circle. Tint and ink are looked up together by
 * theme mode and tone, so both change when the mode does.
 */
import { View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

/** The round tile of what a page is about. */
export function HeadTile({ icon, tone }: { icon: KitIconName; tone: TileTone }) {
  const { tint, ink } = TILE_TONES[useTheme().mode][tone];
  const round = { width: 40, height: 40, borderRadius: 20, backgroundColor: tint };
  return (
    <View style={[round, { alignItems: 'center', justifyContent: 'center' }]}>
      <KitIcon name={icon} size="s" color={ink} />
    </View>
  );
}
