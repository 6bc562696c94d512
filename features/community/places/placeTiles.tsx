import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { usePlainIcons } from '@/kit/contexts';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { ART_GRADIENTS, TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

export const TILE = 48;

/** A picture, over an icon that shows wherever it is missing. */
export function Thumb({ assetId, icon }: { assetId?: string | null; icon: KitIconName }) {
  const { c } = useTheme();
  return (
    <View style={[styles.tile, { backgroundColor: c.primarySoft }]}>
      <KitIcon name={icon} size={22} color={c.primary} />
      {assetId ? <ProductImage assetId={assetId} fill bare thumb square /> : null}
    </View>
  );
}

/** Deeper than the artwork's, which would not carry white figures. */
const DAY_GRADIENTS: Partial<typeof ART_GRADIENTS> = {
  gold: ['#D97706', '#B45309'],
  green: ['#16A34A', '#15803D'],
  teal: ['#0D9488', '#0F766E'],
};

export function DayTile({ days, tone }: { days: number; tone: TileTone }) {
  const { buy } = useStrings().community;
  return (
    <View style={styles.tile}>
      <Grad colors={DAY_GRADIENTS[tone] ?? ART_GRADIENTS[tone]} radius={12} />
      <Text numberOfLines={1} style={styles.days}>
        {days}
      </Text>
      <Text numberOfLines={1} style={styles.dayWord}>
        {buy.dayWord(days)}
      </Text>
    </View>
  );
}

export function PastelIcon({
  icon,
  tone,
  round = false,
}: {
  icon: KitIconName;
  tone: TileTone;
  round?: boolean;
}) {
  const { c, mode, isDark } = useTheme();
  const isPlain = usePlainIcons();
  if (isPlain) return <KitIcon name={icon} size={22} color={isDark ? c.primaryStrong : c.primary} />;
  const { tint, ink } = TILE_TONES[mode][tone];
  return (
    <View style={[round ? styles.round : styles.square, { backgroundColor: tint }]}>
      <KitIcon name={icon} size={round ? 22 : 's'} color={ink} />
    </View>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  tile: { ...centred, width: TILE, height: TILE, borderRadius: 12, overflow: 'hidden' },
  days: { ...typeStyle('price'), lineHeight: 20, color: '#FFFFFF' },
  dayWord: { ...typeStyle('micro'), color: '#FFFFFF' },
  round: { ...centred, width: 44, height: 44, borderRadius: 22 },
  square: { ...centred, width: 36, height: 36, borderRadius: 11 },
});
