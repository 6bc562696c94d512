/*
 * Draws one product of a shop list as a row, in one of three designs. placeRowOf turns the product
 * into finished words, figures and a look, and PlaceRow only picks the matching design and wires
 * the presses. A press on the row opens the product, while its button adds or opens depending on
 * what placeRowOf allowed. PriceLine draws the line of facts and price that all three designs
 * share.
 */
import { StyleSheet, View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { BuyArts04Row as ShopRow } from '../designs/BuyArts04';
import { BuyParent06Row as SeatsRow } from '../designs/BuyParent06';
import { KitArtTile } from '../kit/KitArtTile';
import { productLook } from '../kit/productLook';
import { type PlaceRowFacts, placeRowOf } from './placeRowOf';

interface PlaceRowProps {
  product: MarketProduct;
  position: number;
  arts: boolean;
  inBag: boolean;
  onOpen: () => void;
  onAdd: () => void;
}

export function PlaceRow({ product, position, arts, inBag, onOpen, onAdd }: PlaceRowProps) {
  const { shopPlace } = useStrings();
  const row = placeRowOf(product, { arts, inBag }, shopPlace);
  const { bar, seats, seatsNote, stock } = row;
  const leadNode = <KitArtTile {...productLook(product.kind, position)} />;
  const it = { text: product.name, leadNode };
  const line = <PriceLine row={row} label={dotted(row.facts, row.priceText)} />;
  // Where nothing can be added, such as a digital product or one already in the bag, the button
  // opens the product instead.
  const onAction = row.adds ? onAdd : onOpen;

  // This look always opens the page, from the button too, so row.adds and row.button play no part
  // here.
  if (row.look === 'arts')
    return (
      <ShopRow
        meta={line}
        it={{ ...it, action: { label: shopPlace.buy } }}
        onOpen={onOpen}
        onAction={onOpen}
      />
    );
  if (row.look === 'stock')
    return (
      <SeatsRow
        meta={line}
        it={{ ...it, bar, barScarce: true, seats, seatsNote, action: { label: row.button } }}
        onOpen={onOpen}
        onAction={onAction}
      />
    );
  // A lowered price brings a product here even when its stock is counted. That is why this branch
  // draws the bar, the tag and the note itself: at 5 left and a lowered price, the tag still has
  // to show.
  return (
    <Row
      topAligned={stock !== null}
      leading={leadNode}
      title={product.name}
      meta={
        <View style={styles.facts}>
          {line}
          {stock === null || bar === undefined ? null : (
            <ProgressBar tone="scarce" value={bar} accessibilityLabel={shopPlace.inStock(stock)} />
          )}
          {seats ? <Tag label={seats.text} tone={seats.tone} style={styles.tag} /> : null}
          {seatsNote ? <Text variant="m">{seatsNote}</Text> : null}
        </View>
      }
      right={
        <Button
          variant="mini"
          miniTone={row.discounted ? 'p' : 'soft'}
          on="card"
          title={row.button}
          onPress={onAction}
        />
      }
      onPress={onOpen}
    />
  );
}

interface PriceLineProps {
  row: PlaceRowFacts;
  /** The same words, for the row that names itself by what stands in it. */
  label: string;
}

/** The facts give way to the price, and a lowered price stands out. */
function PriceLine({ row: { facts, price, priceText, discounted } }: PriceLineProps) {
  const { c } = useTheme();
  // The price is looked up inside the translated sentence, so the words around it may stand in any
  // order. In "₹549 instead of ₹699" it is found at 0: nothing comes before it, "₹549" is bold,
  // and the rest follows from index 4. At -1 the whole text is drawn in one piece.
  const at = discounted ? priceText.indexOf(price) : -1;
  return (
    <View style={styles.line}>
      {facts ? (
        <Text variant="m" numberOfLines={1} style={styles.shrinks}>
          {facts}
        </Text>
      ) : null}
      {facts ? <Text variant="m">·</Text> : null}
      <Text variant="m" numberOfLines={1} style={styles.price}>
        {at < 0 ? priceText : priceText.slice(0, at)}
        {at < 0 ? null : (
          <>
            <Text variant="m" weight="bold" style={{ color: c.ink2 }}>
              {price}
            </Text>
            {priceText.slice(at + price.length)}
          </>
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 8 },
  tag: { alignSelf: 'flex-start' },
  line: { flexDirection: 'row', gap: 4 },
  shrinks: { flexShrink: 1 },
  price: { flexShrink: 0, maxWidth: '100%' },
});
