/*
 * Writes an amount in paise, with the old price struck out and the percentage off beside it when
 * there is a discount. `word` replaces the amount alone: the discount is still worked out from the
 * two prices.
 */
import { StyleSheet, View } from 'react-native';

import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { space } from '@/kit/theme/sizes';

interface PriceProps {
  pricePaise: number;
  mrpPaise?: number | null;
  large?: boolean;
  showTag?: boolean;
  /** Stands in place of the amount. */
  word?: string;
}

export function Price({ pricePaise, mrpPaise, large = false, showTag = true, word }: PriceProps) {
  const { market } = useStrings();
  // A falsy result hides both the old price and the tag, whereas `showTag` takes away only the
  // tag, for places with little room.
  const off = percentOff(pricePaise, mrpPaise);
  return (
    <View style={styles.line}>
      <Text variant={large ? 'heading' : 'subheading'}>{word ?? rupees(pricePaise)}</Text>
      {off && mrpPaise ? (
        <Text variant={large ? 'body' : 'caption'} tone="muted" style={styles.was}>
          {rupees(mrpPaise)}
        </Text>
      ) : null}
      {off && showTag ? (
        <Tag tone="mint" label={large ? market.percentOff(off) : market.minus(off)} style={styles.tag} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space[2] },
  was: { textDecorationLine: 'line-through' },
  tag: { alignSelf: 'center' },
});
