/*
 * Draws the card that previews an item before it is shared: cover, kind, title, creator and
 * community, then a row of facts with the price, then the link. It holds no state; the values come
 * from the two props, the wording from the locale strings and the colours from the theme. Optional
 * parts drop out when their value is empty, so a sparse item gives a shorter card, and a null url
 * leaves out the whole foot.
 */
import { StyleSheet, View } from 'react-native';

import { itemStart } from '@/auth/items/itemStart';
import type { SharedItem } from '@/contract/join';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { withoutScheme } from '@/media/sharing/withShareLink';

/** What will stand in the groups. */
export function ItemShareCard({ item, url }: { item: SharedItem; url: string | null }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { growth } = strings;
  const { title, cardKindLabel, creator, community, description, city } = item;
  const { pricePaise, listPricePaise, priceLabel } = item;
  // Empty values go before the row is built, so no blank chip is drawn and the length tells
  // whether the row is needed at all. Each fact is also its chip's React key, so the texts must
  // differ from each other.
  const facts = [itemStart(item, strings), city].filter((fact) => !!fact);
  // Tests for exactly 0, so that a missing price is not announced as free: 0 gives the free label,
  // while null or undefined falls through to priceLabel. The struck price further down needs both
  // amounts to be set and the list price to be the higher: 50000 against 40000 paise shows it,
  // 40000 against 40000 does not, and neither does a free item.
  const price = pricePaise === 0 ? growth.sharePage.item.free : priceLabel;
  // Itself an array, and nested in other style arrays below; React Native flattens them, and a
  // later entry wins.
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <Img uri={item.imageUrl} h={120} style={styles.cover} fallback={null} />
      <View style={styles.body}>
        <Text style={[typeStyle('kick'), { color: c.primaryStrong }]}>{cardKindLabel}</Text>
        <Text numberOfLines={2} style={[typeStyle('title'), { color: c.ink }]}>
          {title}
        </Text>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typeStyle('type'), { color: c.ink }]}>
            {creator.displayName}
          </Text>
          <Text numberOfLines={1} style={[meta, styles.shrink]}>
            {community.name}
          </Text>
        </View>
        {description ? (
          <Text numberOfLines={1} style={meta}>
            {description}
          </Text>
        ) : null}
        {facts.length || price ? (
          <View style={[styles.line, styles.facts]}>
            {facts.map((fact) => (
              <View key={fact} style={[styles.chip, { backgroundColor: c.inset }]}>
                <Text style={[typeStyle('metaSm'), { color: c.ink }]}>{fact}</Text>
              </View>
            ))}
            {price ? <Text style={[typeStyle('itemStrong'), { color: c.ink }]}>{price}</Text> : null}
            {listPricePaise && pricePaise && listPricePaise > pricePaise ? (
              <Text aria-label={growth.share.before(rupees(listPricePaise))} style={[meta, styles.struck]}>
                {rupees(listPricePaise)}
              </Text>
            ) : null}
          </View>
        ) : null}
      </View>
      {url ? (
        <View style={[styles.foot, { borderTopColor: c.hairline }]}>
          <KitIcon name="link" size="s" color={c.ink3} />
          <Text numberOfLines={1} style={[meta, styles.shrink]}>
            {withoutScheme(url)}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The card clips its content so that the square cover follows the rounded corners. In shrink, the
 * zero minimum width lets a long name be cut off instead of pushing its neighbour out of the row.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 24, borderCurve: 'continuous', overflow: 'hidden' },
  cover: { width: '100%', height: 120 },
  body: { padding: 16, gap: 5 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  facts: { flexWrap: 'wrap', marginTop: 6 },
  chip: { borderRadius: 12, paddingVertical: 5, paddingHorizontal: 10 },
  shrink: { flexShrink: 1, minWidth: 0 },
  struck: { textDecorationLine: 'line-through' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
  },
});
