import { StyleSheet, View } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import type { WidgetLook } from '../WidgetItem';

/** One tile for each piece of a look. */
export function Tiles({ prices }: Pick<WidgetLook, 'prices'>) {
  const { c, isDark } = useTheme();
  const colours = [c.primary, '#E3A008', '#8B5CF6'];
  const ground = { backgroundColor: isDark ? c.sheet : '#FFFFFF' };
  return (
    <View style={styles.row}>
      {prices.map((price, at) => {
        const colour = colours[at % colours.length]!;
        return (
          <View key={at} style={[styles.tile, ground]}>
            <Grad colors={[`${colour}73`, colour]} angle={149} radius={10} />
            {price ? (
              <Text numberOfLines={1} style={[styles.price, ground, { color: c.ink }]}>
                {price}
              </Text>
            ) : null}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tile: { minWidth: 48, height: 48, borderRadius: 10, padding: 4, justifyContent: 'flex-end' },
  price: {
    ...typeStyle('caption'),
    fontFamily: font.rn.bold,
    borderRadius: 6,
    paddingHorizontal: 4,
    overflow: 'hidden',
  },
});
