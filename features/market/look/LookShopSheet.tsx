/*
 * Splits a look's pieces into those the community's shop has in stock, which can be ticked and
 * bought together, and the rest, which open their link if they have one. Pieces in stock start
 * ticked; unticking records their index, and the total and the button follow from that. If a
 * ticked piece has variants, LookSizesSheet comes first to settle them. Both ways end in `buy`,
 * which fills the bag, closes the sheet and goes to checkout.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { leadsOut, type Look } from '@/features/niche/look/lookOf';
import { PieceRow } from '@/features/niche/look/PieceRow';
import { storeName } from '@/features/niche/look/storeName';
import { useOpenPiece } from '@/features/niche/look/useOpenPiece';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { checkboxFace } from '@/kit/choices/checkboxFace';
import { Icon } from '@/kit/icons/Icon';
import { TotalRow } from '@/kit/rows/TotalRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { checkoutHref } from '../bag/checkoutHref';
import { useNewBag } from '../bag/useNewBag';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import {
  inStock,
  lookTotal,
  shownPricePaise,
  useAddToBag,
  useLookProducts,
  useOptionsLine,
} from './lookProducts';
import { LookSizesSheet, type SizePick } from './LookSizesSheet';

interface LookShopSheetProps {
  look: Look;
  communityId: string;
  onClose: () => void;
}

/** Puts a look's pieces from the community's shop into the bag together; the others open as links. */
export function LookShopSheet({ look, communityId, onClose }: LookShopSheetProps) {
  const { lightKinds, nicheA } = useStrings();
  const words = lightKinds.look;
  const creator = firstName(useCommunityLookup()(communityId)?.creatorName) || null;
  const { lookup, loading } = useLookProducts(communityId, look.tags);
  const { open, opened } = useOpenPiece(communityId);
  const optionsLine = useOptionsLine();
  const addToBag = useAddToBag(communityId);
  const askForNewBag = useNewBag(communityId);
  // Holds what was unticked rather than what is ticked, so pieces whose products load later start
  // out ticked with nothing to set up.
  const [removed, setRemoved] = useState<readonly number[]>([]);
  const [sizesOpen, setSizesOpen] = useState(false);

  // The index is taken before the split, so it stays the piece's place in the look. `removed`,
  // `opened` and the row keys all rely on that.
  const pieces = look.tags.map((tag, index) => ({ tag, index, product: lookup(tag.productId) }));
  // `flatMap` filters and narrows in one go: past this point each piece has a product.
  const inShop = pieces.flatMap(({ product, ...piece }) =>
    product && inStock(product) ? { ...piece, product } : [],
  );
  // The exact opposite of the test above, so a piece lands in one list or the other. A shop
  // product that has sold out comes here.
  const others = pieces.filter(({ product }) => !product || !inStock(product));
  const chosen = inShop.filter(({ index }) => !removed.includes(index)).map(({ product }) => product);
  // These cannot go into the bag until a variant is picked.
  const sized = chosen.filter(({ variants }) => variants.length > 0);

  // `picks` covers the pieces with variants, and the second loop adds the ticked ones without,
  // which the sizes sheet does not settle. All of it sits in the callback, so nothing is added,
  // closed or opened until `askForNewBag` runs it.
  const buy = (picks: SizePick[]) =>
    askForNewBag(() => {
      for (const { product, variantId } of picks) addToBag(product, variantId);
      for (const product of chosen) if (!product.variants.length) addToBag(product, null);
      onClose();
      router.push(checkoutHref(communityId));
    });

  // Takes the place of this sheet instead of lying over it. `removed` is kept in this component,
  // so closing the sizes brings the same ticks back.
  if (sizesOpen)
    return (
      <LookSizesSheet
        products={sized}
        count={chosen.length}
        onAdd={buy}
        onClose={() => setSizesOpen(false)}
      />
    );
  // Adds up ticked pieces alone: with 50000 and 30000 paise, unticking the second leaves 50000.
  // The sheet gets this footer only after loading, and only if something is in stock.
  const footer = (
    <View style={styles.blocks}>
      <TotalRow
        label={words.total}
        amount={rupees(chosen.reduce((sum, each) => sum + shownPricePaise(each), 0))}
      />
      <Button
        send
        title={sized.length ? nicheA.look.pickSizes : nicheA.look.addPicked(chosen.length)}
        whyNot={!chosen.length && words.pickOne}
        onPress={() => (sized.length ? setSizesOpen(true) : buy([]))}
      />
    </View>
  );
  // The subtitle gives the price of the whole look if no tag lacks one, and the look's title
  // otherwise. It is reckoned from the tags, so it does not move with the ticks as the footer's
  // total does.
  return (
    <Sheet
      open
      title={words.shop}
      subtitle={
        look.tags.every(({ pricePaise }) => pricePaise) ? words.whole(lookTotal(look.tags)) : look.title
      }
      onClose={onClose}
      footer={inShop.length && !loading ? footer : undefined}
    >
      {loading ? (
        <SkeletonList />
      ) : (
        <View style={styles.blocks}>
          {inShop.length ? (
            <View>
              <Text variant="label" tone="meta">
                {words.fromShop(creator)}
              </Text>
              {inShop.map(({ tag, index, product }) => {
                const checked = !removed.includes(index);
                // The tag's own price is replaced by the shop's, the same one the total adds up,
                // so the rows and the sum agree.
                return (
                  <PieceRow
                    key={index}
                    {...{ index, checked }}
                    assetId={look.imageAssetId}
                    tag={{ ...tag, pricePaise: shownPricePaise(product) }}
                    meta={optionsLine(product)}
                    role="checkbox"
                    end={<Tick checked={checked} />}
                    onPress={() =>
                      setRemoved(checked ? [...removed, index] : removed.filter((each) => each !== index))
                    }
                  />
                );
              })}
            </View>
          ) : null}
          {others.length ? (
            <View>
              {inShop.length ? (
                <Text variant="label" tone="meta">
                  {words.elsewhere}
                </Text>
              ) : null}
              {others.map(({ tag, index, product }) => {
                // A piece with a product is in this list because it is out of stock, so it says
                // so; the others name the store of their link, or say that there is none.
                const store = product ? nicheA.look.soldOut : storeName(tag.url) || words.noLink;
                // A tag that leads nowhere gets neither the icon nor a press handler.
                return (
                  <PieceRow
                    key={index}
                    {...{ tag, index }}
                    assetId={look.imageAssetId}
                    meta={opened.has(index) ? `${store} · ${words.opened}` : store}
                    role="link"
                    end={
                      leadsOut(tag) ? (
                        <Icon name="external-link" size={15} color="muted" style={styles.out} />
                      ) : null
                    }
                    onPress={leadsOut(tag) ? () => open({ tag, index }) : undefined}
                  />
                );
              })}
            </View>
          ) : null}
          {look.isAd ? <Note tone="meta" kitIcon="info" text={words.ad} /> : null}
        </View>
      )}
    </Sheet>
  );
}

/**
 * Only draws the state: the row around it has the checkbox role and takes the press.
 */
function Tick({ checked }: { checked: boolean }) {
  const { c, isDark } = useTheme();
  return (
    <View style={[styles.tick, checkboxFace(checked, c, isDark)]}>
      {checked ? <Icon name="check" size={14} color="inverse" stroke={2.6} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 12 },
  tick: { width: 22, height: 22, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
  out: { marginHorizontal: 3.5 },
});
