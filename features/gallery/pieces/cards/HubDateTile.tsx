/*
 * Draws a date as a small tile, with the weekday, the day of the month and the month stacked, all
 * three taken from the same string.
 */
import { StyleSheet, View } from 'react-native';

import { monthOf, weekdayOf } from '@/features/cards/kit/cardDates';
import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export function HubDateTile({ iso, small = false }: { iso: string; small?: boolean }) {
  const { c, isDark } = useTheme();
  const { solid, tint, tintInk } = useChatColours();
  // The solid colour is made to carry white, and is lost on a dark ground.
  const word = [typeStyle('micro'), { color: isDark ? tintInk : solid }];
  // The small style comes after the base, so its width 48, padding 5 and radius 12 replace 60, 8
  // and 14, while the centring stays. The tint comes last and sets the ground at either size.
  return (
    <View style={[styles.tile, small && styles.small, { backgroundColor: tint }]}>
      <ScaledText style={word}>{weekdayOf(iso).toUpperCase()}</ScaledText>
      <ScaledText style={[typeStyle(small ? 'row' : 'title'), { color: c.ink }]}>
        {new Date(iso).getDate()}
      </ScaledText>
      <ScaledText style={word}>{monthOf(iso).toUpperCase()}</ScaledText>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { minWidth: 60, padding: 8, alignItems: 'center', borderRadius: 14, borderCurve: 'continuous' },
  small: { minWidth: 48, padding: 5, borderRadius: 12 },
});
