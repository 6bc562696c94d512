/*
 * Lists the things in the bag with their picture, price and controls. Each line is matched with
 * its counterpart in the quote, whose price and stock take precedence over what the bag remembers.
 * The controls write straight to the bag store, so the rows change when the caller passes the new
 * lines down.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketQuote } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';

import { type BagLine, onlyKey, sameLine } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import { KitArtTile } from '../kit/KitArtTile';
import { productLook } from '../kit/productLook';
import { QtyMinis } from '../kit/QtyMinis';

interface BagRowsProps {
  lines: readonly BagLine[];
  /**
   * May be absent, for instance while no price is known: the rows then show the price from the bag
   * and report no trouble.
   */
  quote?: MarketQuote;
  /** Only to be read. */
  fixed?: boolean;
  /** Also then things can be taken out. */
  removable?: boolean;
}

/**
 * The stepper's usual limit. A line that already holds more, say 25, gets its own quantity as the
 * limit, so it can go down but not up.
 */
const MOST = 20;

/**
 * By default things can be removed exactly when they can be edited. With both `fixed` and
 * `removable` the stepper is gone but the remove button stays.
 */
export function BagRows({ lines, quote, fixed = false, removable = !fixed }: BagRowsProps) {
  const {
    buy,
    community: { shop },
    market,
  } = useStrings();
  // Selects just the action, which stays the same function, so changes to the bag don't redraw the
  // list through this.
  const setQuantity = useBag((bag) => bag.setQuantity);
  const remove = useBag((bag) => bag.remove);
  return (
    <Card kind="list" divided>
      {lines.map((line, at) => {
        const { productId, variantId, name, variantLabel, quantity, physical } = line;
        const quoted = quote?.lines.find((each) => sameLine(each, line));
        // Shows only for a line that the quote calls out of stock; `mustChoose` alone doesn't
        // bring up a message.
        const isGone = line.mustChoose ? market.chooseAgain : market.outOfStock;
        const why = quoted?.forPaid ? shop.edge.members : isGone;
        // Owning it already is the first reason, then being for paying members, then a choice to
        // be made again or no stock. The reason takes the place of variant and price in the row.
        const trouble = quoted && !quoted.inStock && (quoted.owned ? buy.youOwnThis : why);
        // A quoted price of 0 counts as an answer and reads as free; only a missing quote falls
        // back to the bag's price.
        const unitPaise = quoted?.unitPricePaise ?? line.unitPricePaise;
        // This is the price of one thing, never multiplied: three of them in a fixed list read "3
        // × " and the single price.
        const price = `${fixed && quantity > 1 ? `${quantity} × ` : ''}${unitPaise ? rupees(unitPaise) : market.free}`;
        // A file needs no stepper at 1, but one that stands at more gets it, so that the number
        // can be brought down.
        const steps = !fixed && (physical || quantity > 1);
        const removeButton = (
          <Button
            variant="mini"
            title={shop.bag.remove}
            aria-label={`${shop.bag.remove}: ${name}`}
            onPress={() => remove(productId, variantId)}
          />
        );
        // The key holds product and variant, so sizes of one shirt stay apart. It is unique as
        // long as the bag joins equal lines.
        return (
          <View key={onlyKey(productId, variantId)} style={styles.row}>
            <KitArtTile
              {...productLook(physical ? 'physical' : 'digital', at)}
              photo={line.photo}
              size={56}
            />
            <View style={styles.words}>
              <Text variant="rowTitle" numberOfLines={2}>
                {name}
              </Text>
              <Text variant="m" tone={trouble ? 'danger' : 'meta'}>
                {trouble || [variantLabel, price].filter(Boolean).join(' · ')}
              </Text>
            </View>
            <View style={styles.end}>
              {steps ? (
                <QtyMinis
                  value={quantity}
                  max={Math.max(MOST, quantity)}
                  onChange={(next) => setQuantity(productId, variantId, next)}
                  less={market.qtyLess}
                  more={market.qtyMore}
                  inset
                />
              ) : null}
              {removable ? removeButton : null}
            </View>
          </View>
        );
      })}
    </Card>
  );
}

/**
 * The words may shrink below their natural width, so a long name wraps or is cut instead of
 * pushing the controls out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  end: { alignItems: 'flex-end', gap: 8 },
});
