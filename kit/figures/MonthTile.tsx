/*
 * Formats one moment twice, as a short month and as a day's number, and stacks the two on a tile
 * whose colours follow the tone and the theme. Both go through the same helper with the same zone,
 * so month and day cannot come from different dates.
 */
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';

import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { radius } from '../theme/sizes';
import { TILE_TONES, type TileTone } from '../theme/tileTones';
import { useTheme } from '../theme/useTheme';

interface MonthTileProps {
  /**
   * Must be readable by `Date`; nothing here stands in for an invalid one.
   */
  iso: string;
  tone: TileTone;
  /** Beside an hour of the phone's own clock. */
  here?: boolean;
}

/** The month over the day, as they are in India, on a tinted tile. */
export function MonthTile({ iso, tone, here = false }: MonthTileProps) {
  const { tint, ink } = TILE_TONES[useTheme().mode][tone];
  const locale = useLocale() === 'hi' ? 'hi-IN' : 'en-IN';
  // 20:00 UTC on 31 January is already 01:30 on 1 February in India, so the zone decides both
  // parts. With `here` the spread of `false` adds nothing, and the phone's own zone applies.
  const part = (options: Intl.DateTimeFormatOptions) =>
    new Date(iso).toLocaleDateString(locale, { ...options, ...(!here && { timeZone: 'Asia/Kolkata' }) });
  return (
    <View style={[styles.tile, { backgroundColor: tint }]}>
      <Text numberOfLines={1} style={[styles.month, { color: ink }]}>
        {part({ month: 'short' })}
      </Text>
      <Text style={[typeStyle('price'), { color: ink }]}>{part({ day: 'numeric' })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    minWidth: 46,
    minHeight: 46,
    padding: 3,
    borderRadius: radius.md,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  },
  month: { ...typeStyle('badge'), textTransform: 'uppercase' },
});
