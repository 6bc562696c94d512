/*
 * Draws one plan as a column with its name, price, fee and a ticked list of benefits. Two flags
 * shape it independently: one marks the plan the creator is on, the other swaps the usual colours
 * for gold.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { feePct } from '../planFigures';

interface TierCardProps {
  title: string;
  price: string;
  /**
   * In basis points. Left out, the fee line is not drawn, whereas 0 is drawn as 0%.
   */
  feeBps?: number;
  /**
   * Each text is also its row's React key, so no two in a card may be the same.
   */
  benefits: readonly string[];
  /**
   * Adds the tag beside the title, and a shadow where the theme has one.
   */
  current: boolean;
  gold?: boolean;
}

export function TierCard({ title, price, feeBps, benefits, current, gold = false }: TierCardProps) {
  const { c } = useTheme();
  const texts = useStrings().growth.plan;
  // The words for a month follow any price that is not exactly the free plan's text. A caller must
  // therefore pass that same string for the free plan, or it too would read as a monthly price.
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: gold ? c.gold.tint : c.sheet },
        current && c.shadow.select !== 'none' && { boxShadow: c.shadow.select },
      ]}
    >
      <View style={styles.head}>
        <Text variant="subheading" numberOfLines={1} style={[styles.grow, gold && { color: c.gold.ink }]}>
          {title}
        </Text>
        {current ? <Tag label={texts.current} tone={gold ? 'gold' : 'accent'} /> : null}
      </View>
      <Text variant="heading">
        {price}
        {price === texts.freePrice ? null : <Text variant="m">{` ${texts.perMonth}`}</Text>}
      </Text>
      {feeBps === undefined ? null : (
        <Text variant="label" style={{ color: gold ? c.gold.ink : c.primaryStrong }}>
          {texts.fee(feePct(feeBps))}
        </Text>
      )}
      {benefits.map((benefit) => (
        <View key={benefit} style={styles.benefit}>
          <KitIcon name="check" size={14} color={gold ? c.gold.ink : c.primary} style={styles.tick} />
          <Text variant="note" style={styles.grow}>
            {benefit}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, gap: 6, padding: 14, borderRadius: 18, borderCurve: 'continuous' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
  benefit: { flexDirection: 'row', gap: 6 },
  tick: { marginTop: 2 },
  grow: { flex: 1 },
});
