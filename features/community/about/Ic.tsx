/*
 * Centres an icon on a round disc and picks a matching pair of colours for the two.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

/** An icon on a tinted disc. */
export function Ic({ icon, tone = 'accent' }: { icon: KitIconName; tone?: TileTone | 'accent' }) {
  const { c, isDark } = useTheme();
  // 'accent' is not among the tile tones: its pair comes from the theme's primary colours. The
  // other tones are looked up by light or dark mode first, then by name.
  const { tint, ink } =
    tone === 'accent' ? { tint: c.primarySoft, ink: c.primary } : TILE_TONES[isDark ? 'dark' : 'light'][tone];
  return (
    <View style={[styles.disc, { backgroundColor: tint }]}>
      <KitIcon name={icon} size={20} color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
