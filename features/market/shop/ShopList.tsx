/*
 * Lists a shop's products in rows of cards or tiles, with filter chips above and courses, looks
 * and the caller's foot below. The products pass through `only`, then through the chosen chip, and
 * are cut into rows by the number of columns that the measured width allows. Products and courses
 * are two separate reads: the products decide when the foot appears, and one pull reads both
 * again. The card's line, the chips and the purpose of each niche are left to the helpers.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { prefetchMarketProduct } from '@/core/queries/market';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { SkeletonProducts } from '@/kit/states/SkeletonTiles';
import { gap, pageX } from '@/kit/theme/sizes';

import { ShopLooks } from '../look/ShopLooks';
import { useMarket, useMarketCourses } from '../marketReads';
import { nicheShop } from '../nicheShop';
import { useCommunityLookup } from '../orders/useCommunityLookup';
import { cardLineFor } from './cardLine';
import { CourseTile } from './CourseTile';
import { GridCell, ShopCard } from './shopCells';
import { usePull } from './usePull';

interface ShopListProps {
  communityId: string;
  /** Tiles in as many columns as fit, instead of two cards to a row. */
  wide: boolean;
  onOpenProduct: (productId: string) => void;
  /** Lists these products alone, and no courses. */
  only?: (product: MarketProduct) => boolean;
  head?: ReactNode;
  foot?: ReactNode;
  /** What lies over the list's end. */
  endRoom: number;
}

export const SHOP_WIDTH = 960;
const GAP = gap.block;
/**
 * The least width of a tile in the wide grid; the tiles grow from here to fill the row.
 */
const TILE_LEAST = 190;

interface ShopFilter {
  key: string;
  label: string;
  has: (product: MarketProduct) => boolean;
}

/**
 * One filter for each category, in the order in which the products first name them. Names are
 * trimmed, so ' Toys' and 'Toys' are one; an absent or blank category makes no filter.
 */
function categoriesOf(products: readonly MarketProduct[]): ShopFilter[] {
  const names = new Set(products.flatMap(({ category }) => category?.trim() || []));
  return [...names].map((name) => ({
    key: name,
    label: name,
    // Trims just as the set above does, or products with spaces around their category would fall
    // out of their own chip.
    has: ({ category }) => category?.trim() === name,
  }));
}

/**
 * Five products in two columns make ceil(5 / 2) = 3 rows, the last with a single product; no
 * products make no rows.
 */
const inRows = (products: MarketProduct[], columns: number) =>
  Array.from({ length: Math.ceil(products.length / columns) }, (_, row) =>
    products.slice(row * columns, (row + 1) * columns),
  );

/** What a community sells: its products, and under them the courses that I cannot open yet. */
export function ShopList({ communityId, wide, onOpenProduct, only, head, foot, endRoom }: ShopListProps) {
  const strings = useStrings();
  const client = useQueryClient();
  const communityOf = useCommunityLookup();
  const read = useMarket(communityId);
  const catalogue = useMarketCourses(communityId);
  const pull = usePull(read.refetch, catalogue.refetch);
  // A phone's list is as wide as its window: it is not drawn again for being measured.
  const window = useWindowDimensions().width;
  // 0 means not measured yet: the wide grid holds its rows back until onLayout tells the width.
  const [room, setRoom] = useState(wide ? 0 : window);
  const [filterKey, setFilterKey] = useState<string | null>(null);
  const [pickedId, setPickedId] = useState<string | null>(null);

  const community = communityOf(communityId);
  const texts = strings.modMarket.shop;
  // Filtered before anything else is derived, so the chips, the rows and the empty state know only
  // the products of this place.
  const products = read.data?.products.filter((product) => !only || only(product)) ?? [];
  // The left side is false under `only` and undefined before the courses arrive; `||` turns both
  // into an empty list, where `??` would let the false through.
  const courses = (!only && catalogue.data?.filter(({ access }) => access.level === 'none')) || [];
  const niche = nicheShop(strings, community?.niche, firstName(community?.creatorName));
  const categories = categoriesOf(products);
  // A single category would split nothing, so the niche's own chips are asked for then; null from
  // them means no chips.
  const filters = categories.length > 1 ? categories : (niche?.chips(products) ?? []);
  // The key is looked up again at each drawing. If its category vanishes after a new read, no
  // filter is found, the whole shop shows and the chip for all is selected.
  const filter = filters.find(({ key }) => key === filterKey);
  const lineOf = cardLineFor(strings, products, niche?.line);

  const inner = Math.min(room, SHOP_WIDTH) - 2 * pageX;
  // n tiles need n * TILE_LEAST + (n - 1) * GAP, hence the GAP added above the line. With an inner
  // width of 900 and a gap of 10, say, 910 / 200 gives 4 columns, each (900 - 30) / 4 = 217 wide
  // after rounding down.
  const columns = wide ? Math.max(2, Math.floor((inner + GAP) / (TILE_LEAST + GAP))) : 2;
  const width = Math.floor((inner - GAP * (columns - 1)) / columns);
  const rows = wide && room === 0 ? [] : inRows(filter ? products.filter(filter.has) : products, columns);

  // The product's read starts when the finger goes down, ahead of the page that opens on release.
  const onPressIn = (productId: string) => prefetchMarketProduct(client, communityId, productId);
  // The picked id is kept so that the wide grid can mark the tile whose product was opened last.
  const onOpen = (productId: string) => {
    setPickedId(productId);
    onOpenProduct(productId);
  };
  // A phone's last row may hold one card; the empty view beside it takes the other half, so that
  // the card keeps its width.
  const draw = (row: MarketProduct[]) => (
    <View style={styles.row}>
      {row.map((product, at) =>
        wide ? (
          <GridCell key={at} {...{ product, width, onOpen, onPressIn }} picked={product.id === pickedId} />
        ) : (
          <ShopCard key={at} {...{ communityId, product, onOpen, onPressIn }} line={lineOf(product)} />
        ),
      )}
      {!wide && row.length < columns ? <View style={styles.fill} /> : null}
    </View>
  );

  // With courses to show below, a shop without products is not called empty.
  const empty =
    courses.length > 0 ? null : <EmptyState kitIcon="bag" title={texts.empty} body={texts.emptyBody} />;
  // The foot waits for the products, so that courses do not stand under a skeleton. A chosen chip
  // hides courses and looks, but the caller's foot stays.
  return (
    // Measured on phones, too: turned on its side, one becomes a wide window.
    <View style={styles.fill} onLayout={(event) => setRoom(event.nativeEvent.layout.width)}>
      <List
        rows={rows}
        keyOf={(row) => row[0]?.id ?? ''}
        draw={draw}
        rowStyle={styles.column}
        contentStyle={{ paddingBottom: endRoom }}
        {...pull}
        head={
          <View style={styles.blocks}>
            {head}
            {filters.length > 1 ? (
              <ChipRow bleed={pageX}>
                <Chip label={texts.all} selected={!filter} onPress={() => setFilterKey(null)} />
                {filters.map(({ key, label }) => (
                  <Chip
                    key={key}
                    label={label}
                    selected={key === filter?.key}
                    onPress={() => setFilterKey(key)}
                  />
                ))}
              </ChipRow>
            ) : null}
            {products.length === 0 ? (
              <ListState query={read} skeleton={<SkeletonProducts />} empty={empty} />
            ) : null}
          </View>
        }
        foot={
          read.data && (
            <View style={styles.blocks}>
              {courses.length > 0 && !filter ? (
                <>
                  <SectionLabel parentGap={gap.block} text={texts.courses} />
                  <View style={styles.courses}>
                    {courses.map((course) => (
                      <CourseTile
                        key={course.id}
                        course={course}
                        communityId={communityId}
                        width={columns > 2 ? Math.floor((inner - GAP) / 2) : '100%'}
                      />
                    ))}
                  </View>
                </>
              ) : null}
              {filter ? null : <ShopLooks communityId={communityId} />}
              {foot}
            </View>
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { width: '100%', maxWidth: SHOP_WIDTH, alignSelf: 'center', paddingHorizontal: pageX },
  blocks: { gap: GAP, paddingVertical: GAP },
  row: { flexDirection: 'row', gap: GAP, paddingBottom: GAP },
  courses: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
