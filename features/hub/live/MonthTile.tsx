import { StyleSheet, View } from 'react-native';

import { dateParts, ENGLISH } from '@/core/format/dates/dayWords';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

/** The month over the day, by the phone's own calendar. */
export function MonthTile({ iso, tone }: { iso: string; tone: TileTone }) {
  const { tint, ink } = TILE_TONES[useTheme().mode][tone];
  const date = new Date(iso);
  return (
    <View style={[styles.tile, { backgroundColor: tint }]}>
      <Text style={[styles.month, { color: ink }]}>
        {dateParts(date, { month: 'short' }, ENGLISH).toUpperCase().slice(0, 3)}
      </Text>
      <Text style={[typeStyle('section'), { color: ink }]}>{date.getDate()}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    minWidth: 46,
    minHeight: 50,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 0,
  },
  month: { ...typeStyle('badge'), letterSpacing: 0.5 },
});
