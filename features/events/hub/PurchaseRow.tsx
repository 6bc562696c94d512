/*
 * Draws a list row with a coloured icon tile in front, title and meta in the middle, and price
 * over status at the end. PurchaseRow puts SolidTile in the leading place at its default size and
 * hands layout, selection and presses to Row. The hook stands apart: it turns a tone into a text
 * colour, which a caller can pass in as `statusInk`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Grad } from '@/kit/pictures/Grad';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { mix } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Returns a lookup instead of a colour, so a list calls the hook once and the lookup for each row.
 * A missing or unknown tone falls back to `c.meta`.
 */
export function useStatusInk() {
  const { c } = useTheme();
  const inks: Partial<Record<string, string>> = {
    mint: c.mint.ink,
    danger: c.red.ink,
    gold: c.gold.ink,
    accent: c.primaryStrong,
  };
  return (tone = '') => inks[tone] ?? c.meta;
}

interface SolidTileProps {
  icon: KitIconName;
  color: string;
  size?: number;
}

/**
 * Corner and icon grow with the tile: at 44 the radius is 11.88, rounded to 12, and the icon 19.8,
 * rounded to 20.
 */
export const SolidTile = ({ icon, color, size = 44 }: SolidTileProps) => (
  <View
    aria-hidden
    style={[styles.tile, { width: size, height: size, borderRadius: Math.round(0.27 * size) }]}
  >
    <Grad colors={[mix(color, '#FFFFFF', 0.16), mix(color, '#000000', 0.12)]} angle={135} />
    <View>
      <KitIcon name={icon} size={Math.round(0.45 * size)} color="#FFFFFF" />
    </View>
  </View>
);

interface PurchaseRowProps extends Omit<SolidTileProps, 'size'> {
  title: string;
  meta?: string | null;
  price?: string | null;
  status?: string | null;
  statusInk?: string;
  trailing?: ReactNode;
  selected?: boolean;
  onPress?: () => void;
}

export function PurchaseRow({
  icon,
  color,
  title,
  meta,
  price,
  status,
  statusInk,
  trailing,
  selected,
  onPress,
}: PurchaseRowProps) {
  // An empty string counts as missing, just like null. With neither price nor status the whole
  // column is left out, and `trailing` stands alone.
  const end = (
    <View style={styles.end}>
      {price ? (
        <Text variant="rowTitle" weight="bold" style={styles.price}>
          {price}
        </Text>
      ) : null}
      {status ? (
        <Text variant="m" weight="bold" numberOfLines={1} style={statusInk ? { color: statusInk } : null}>
          {status}
        </Text>
      ) : null}
    </View>
  );
  return (
    <Row
      wrap
      leading={<SolidTile icon={icon} color={color} />}
      title={title}
      meta={meta}
      sel={selected}
      onPress={onPress}
      right={
        <>
          {price || status ? end : null}
          {trailing}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  end: { maxWidth: 120, alignItems: 'flex-end' },
  price: { fontVariant: ['tabular-nums'] },
});
