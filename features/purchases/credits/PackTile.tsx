/*
 * Draws one credit pack as a radio button with its amount, its price and tags for a popular pack
 * and for free credits. It holds no state: the parent says whether it is on, what a press does and
 * how it is read out.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Tag } from '@/kit/marks/Tag';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PackTileProps {
  credits: number;
  price: string;
  /** Credits on top. */
  free: number;
  popular: boolean;
  on: boolean;
  /**
   * A screen reader says this in place of the texts inside, so it has to carry the amount, the
   * free credits and the price itself.
   */
  label: string;
  onPress: () => void;
}

export function PackTile({ credits, price, free, popular, on, label, onPress }: PackTileProps) {
  const { c } = useTheme();
  const words = useStrings().community.credits;
  // One colour for amount, unit and price, so that all three turn white together on the solid
  // fill.
  const ink = { color: on ? '#FFFFFF' : c.ink };
  return (
    <Press
      role="radio"
      aria-checked={on}
      aria-label={label}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: on ? c.primarySolid : c.inset }]}
    >
      {popular ? <Tag label={words.mostPicked} tone="gold" style={styles.popular} /> : null}
      <Text style={[typeStyle('stat'), ink]}>
        {credits.toLocaleString('en-IN')}
        <Text style={[typeStyle('meta'), ink]}>{`\u00a0\u00a0${words.unit}`}</Text>
      </Text>
      <View style={styles.foot}>
        <Text weight="bold" style={ink}>
          {price}
        </Text>
        {free > 0 ? <Tag label={words.plusFree(free)} tone="mint" /> : null}
      </View>
    </Press>
  );
}

/**
 * Three times 47% is more than the width, so at most two tiles share a row, and flexGrow lets a
 * lone last one fill its own. The content sits at the bottom; the automatic margin under the
 * popular tag pushes that tag to the top.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '47%',
    minHeight: 122,
    justifyContent: 'flex-end',
    gap: 4,
    padding: 14,
    borderRadius: 16,
  },
  popular: { alignSelf: 'flex-start', marginBottom: 'auto' },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 24 },
});
