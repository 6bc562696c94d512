/*
 * Draws one style as a card with two separate targets: the picture and text open its page, and the
 * button below starts an order. Price mode and delivery choose the words and the button's tone.
 * The card is memoised, so its callbacks should stay the same between renders; they receive the
 * style as their argument to make that possible.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WorkStyle } from '@/contract/work';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { SampleImage } from '../pieces/SampleImage';
import { stylePrice } from '../stylePrice';

interface StyleCardProps {
  s: WorkStyle;
  canOrder: boolean;
  onOpen: (style: WorkStyle) => void;
  onOrder: (style: WorkStyle) => void;
}

/** One thing of the storefront. Its page can be opened also while nothing can be ordered. */
export const StyleCard = memo(function StyleCard({ s, canOrder, onOpen, onOrder }: StyleCardProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const {
    work,
    community: { mto },
  } = strings;
  const { fileIn, shipsIn } = mto;
  // Only the first picture is shown. Without one `sample` is undefined, and an icon on a ground of
  // the same height keeps the cards level.
  const [sample] = s.sampleAssetIds;
  // Follows the same rule as the rows of the AI storefront: a file with 2 days reads fileIn(2),
  // anything else shipsIn(2).
  const time = (s.delivery === 'file' ? fileIn : shipsIn)(s.readyDays);
  const isFixed = s.priceMode === 'fixed';
  // Serves as the button's title and, followed by the style's name, as its spoken label, so that
  // the buttons of a grid can be told apart by ear.
  const verb = isFixed ? work.mto.order : work.mto.ask;
  // The button stands outside `Press`, so pressing it does not open the page as well, and
  // disabling it leaves the page within reach.
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <Press
        feel="wide"
        role="button"
        aria-label={[s.name, stylePrice(strings, s), time].join(', ')}
        onPress={() => onOpen(s)}
        style={styles.open}
      >
        {sample ? (
          <SampleImage id={sample} w={360} style={styles.cover} />
        ) : (
          <View style={[styles.cover, styles.none, { backgroundColor: c.inset }]}>
            <KitIcon name="image" size={24} color={c.ink3} />
          </View>
        )}
        <View style={styles.words}>
          <Text numberOfLines={1} style={typeStyle('row')}>
            {s.name}
          </Text>
          <Text variant="m" numberOfLines={2}>
            {isFixed ? '' : `${work.mto.fromShort('').trim()} `}
            <Text variant="m" weight="bold" style={{ color: c.primary }}>
              {rupees(s.pricePaise)}
            </Text>
            {` · ${time}`}
          </Text>
        </View>
      </Press>
      <View style={styles.foot}>
        <Button
          variant="mini"
          miniTone={isFixed ? 'p' : 'soft'}
          on="card"
          title={verb}
          accessibilityLabel={`${verb}: ${s.name}`}
          disabled={!canOrder}
          onPress={() => onOrder(s)}
        />
      </View>
    </View>
  );
});

/**
 * The cards of a pair are stretched to one height; `open` grows to fill what is left over, which
 * keeps both buttons at the bottom edge.
 */
const styles = StyleSheet.create({
  card: { flex: 1, minWidth: 0, borderRadius: 24, borderCurve: 'continuous', overflow: 'hidden' },
  open: { flexGrow: 1 },
  cover: { width: '100%', height: 140, borderRadius: 0 },
  none: { alignItems: 'center', justifyContent: 'center' },
  words: { paddingTop: 12, paddingHorizontal: 12, gap: 2 },
  foot: { padding: 12, alignItems: 'flex-start' },
});
