/*
 * Draws a grid card that is one press target, from texts the caller has already worded. The cover
 * lies at the back of the art box and the photo is laid over it without a ground of its own, so
 * the cover stays in sight until the photo is there, or for good when there is none. Below come
 * the title and the price, with the extra line, the old price and the sold-out words only where
 * they are given.
 */
import { StyleSheet, View } from 'react-native';

import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { NicheCover } from '@/shell/covers/NicheCover';

import { ProductImage } from './ProductImage';
import { TwoLines } from './TwoLines';

interface KitProductCardProps {
  /** Whose picture stands in for a missing one: that of the route when none is named. */
  communityId?: string;
  title: string;
  /**
   * Printed and read out as it stands, so it must come with its currency sign.
   */
  price: string;
  /**
   * Struck out beside the price; null or an empty string leaves it out.
   */
  was?: string | null;
  /** What a screen reader says; the title and the price otherwise. */
  label?: string;
  /** The words for it. */
  soldOut?: string | null;
  photo?: string | null;
  line?: string | null;
  onPress: () => void;
  onPressIn?: () => void;
}

/** One card of a shop's grid. */
export function KitProductCard(props: KitProductCardProps) {
  // `soldOut` dims the art and adds its words but does not disable the press, so a sold-out
  // product can still be opened.
  const { communityId, title, price, was, label, soldOut, photo, line, onPress, onPressIn } = props;
  const { c, isDark } = useTheme();
  return (
    <Press
      {...instantPress}
      feel="wide"
      role="button"
      aria-label={label ?? `${title}, ${price}`}
      onPress={onPress}
      onPressIn={onPressIn}
      style={[styles.card, { backgroundColor: c.sheet }]}
    >
      <View style={[styles.art, soldOut ? styles.dim : null]}>
        <NicheCover communityId={communityId} w={240} />
        {photo ? <ProductImage assetId={photo} w={240} fill square bare /> : null}
      </View>
      <View style={styles.words}>
        <TwoLines text={title} />
        {line ? (
          <Text variant="m" numberOfLines={1}>
            {line}
          </Text>
        ) : null}
        <View style={styles.prices}>
          <Text style={typeStyle('price')}>{price}</Text>
          {was ? (
            <Text variant="m" style={styles.was}>
              {was}
            </Text>
          ) : null}
        </View>
        {soldOut ? (
          <Text variant="caption" weight="bold" style={{ color: isDark ? '#FF9A73' : '#C2410C' }}>
            {soldOut}
          </Text>
        ) : null}
      </View>
    </Press>
  );
}

/**
 * `minWidth: 0` lets the cards of a row keep equal shares however long their words are, and the
 * hidden overflow cuts the square art to the card's round corners.
 */
const styles = StyleSheet.create({
  card: { flex: 1, minWidth: 0, borderRadius: radius.hero, borderCurve: 'continuous', overflow: 'hidden' },
  art: { width: '100%', aspectRatio: 1.15 },
  dim: { opacity: 0.5 },
  words: { padding: 12, gap: 3 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 6 },
  was: { textDecorationLine: 'line-through' },
});
