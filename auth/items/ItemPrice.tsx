/*
 * Shows what an item costs and, if it cost more before, the old price struck through. A pricePaise
 * of 80000 with a listPricePaise of 100000 shows both; an equal or lower list price is left out.
 */
import { StyleSheet, View } from 'react-native';

import type { PublicItem } from '@/contract/join';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

type Priced = Pick<PublicItem, 'pricePaise' | 'priceLabel' | 'listPricePaise'>;

/** What a thing costs, beside what it cost before. */
export function ItemPrice({ pricePaise, priceLabel, listPricePaise }: Priced) {
  const { c } = useTheme();
  const { free } = useStrings().redirectNL;
  // Null and 0 differ: null draws nothing, while 0 goes on, takes the mint ink and, without a
  // priceLabel, the free text.
  if (pricePaise === null) return null;
  return (
    <View style={styles.line}>
      <Text style={[typeStyle('price'), { color: pricePaise ? c.ink : c.mint.ink }]}>
        {priceLabel ?? free}
      </Text>
      {listPricePaise && listPricePaise > pricePaise ? (
        <Text style={[typeStyle('meta'), styles.before, { color: c.meta }]}>{rupees(listPricePaise)}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  before: { textDecorationLine: 'line-through' },
});
