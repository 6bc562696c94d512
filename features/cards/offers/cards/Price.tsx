/*
 * Draws the price of an offer, with the word for "from" above it and the former price struck
 * through beside it where they apply. It draws nothing at all when hubPrice has no price to give.
 */
import { StyleSheet, View } from 'react-native';

import type { OfferCardData } from '@/contract/offers';
import { useStrings } from '@/core/locale/useStrings';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { V8 } from '../../kit/V8';
import { fromWord } from '../priceWords';

interface PriceProps {
  card: OfferCardData;
  big?: boolean;
  grow?: boolean;
}

export function Price({ card, big = false, grow = true }: PriceProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const price = hubPrice(card, strings.offers.free);
  // Neither the word above nor the former price is shown alone, so both are worked out after this
  // check.
  if (!price) return null;
  const from = fromWord(card, strings);
  const was = hubWas(card);
  // With `grow` off the style is false, which React Native ignores.
  return (
    <View style={grow && styles.grow}>
      {from ? <ScaledText style={[typeStyle('caption'), { color: c.meta }]}>{from}</ScaledText> : null}
      <View style={styles.line}>
        <ScaledText style={[typeStyle(big ? 'title' : 'price'), { color: c.ink }]}>{price}</ScaledText>
        {was ? <ScaledText style={[V8.priceSub, styles.struck, { color: c.meta }]}>{was}</ScaledText> : null}
      </View>
    </View>
  );
}

/**
 * `grow` lets the price take the spare room in a row. The baseline alignment keeps two texts of
 * different size on one line of writing.
 */
const styles = StyleSheet.create({
  grow: { flexGrow: 1 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  struck: { textDecorationLine: 'line-through' },
});
