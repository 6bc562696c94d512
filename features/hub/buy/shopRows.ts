import type { ManagedProduct, MarketProduct } from '@/contract/market';
import type { NicheKey } from '@/contract/niche';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { inSecondPlace, secondCategory, shopSplitWords } from '@/features/market/nicheShop';
import { shopArt } from '@/features/market/shopArt';
import type { TileTone } from '@/kit/theme/tileTones';
import type { Strings } from '@/strings/Strings';

import type { HubNav } from '../HubNav';
import type { BuyRow, BuySection } from './BuySection';
import { PLACE_MARKS } from './placeMarks';

const TONES: readonly TileTone[] = ['teal', 'blue', 'gold', 'pink', 'violet', 'orange'];
const FEW = 5;

interface Shopper {
  creator: boolean;
  niche: NicheKey | null;
  strings: Strings;
  heldPaise?: Partial<Record<string, number | null>>;
}

type Listed = Pick<
  MarketProduct,
  'id' | 'kind' | 'name' | 'pricePaise' | 'mrpPaise' | 'stock' | 'imageKeys' | 'toPay'
> &
  Partial<Pick<MarketProduct, 'owned'> & Pick<ManagedProduct, 'status' | 'priceWaits'>>;

function stockWords(stock: number, { switchCommunity }: Strings) {
  if (stock <= 0) return switchCommunity.soldOut;
  return stock <= FEW ? switchCommunity.onlyLeft(stock) : switchCommunity.left(stock);
}

export const shopRows = (
  products: readonly Listed[],
  { creator, niche, strings, heldPaise = {} }: Shopper,
  nav: Pick<HubNav, 'product' | 'warmProduct'>,
) =>
  products.map((product, at): BuyRow => {
    const { id, kind, name, pricePaise, mrpPaise, imageKeys, stock: counted, status } = product;
    const { buy } = strings.community;
    const held = heldPaise[id];
    const price = product.priceWaits && !held ? '' : rupees(held || pricePaise);
    const stock = creator ? null : counted;
    const isMine = !creator && product.owned;
    const state = isMine ? strings.market.owned : product.toPay && strings.yourDay.toPay;
    return {
      key: id,
      title: name,
      meta: dotted(price, state || (stock !== null && buy.inStock(stock))),
      was: !creator && mrpPaise && mrpPaise > pricePaise ? rupees(mrpPaise) : null,
      verb: creator ? '' : buy.verbs[isMine ? 'open' : 'add'],
      status: status === 'draft' ? { text: strings.market.draft, tone: 'gold' } : null,
      icon: shopArt(niche, at)?.icon ?? (kind === 'digital' ? 'file' : 'bag'),
      art: true,
      tone: TONES[at % TONES.length] ?? 'teal',
      product: {
        photoKey: imageKeys[0] ?? null,
        price,
        stock: state || (stock === null ? null : stockWords(stock, strings)),
      },
      onPress: () => nav.product(id),
      onPressIn: () => nav.warmProduct(id),
    };
  });

interface Split extends Shopper {
  products: readonly Pick<MarketProduct, 'id' | 'category'>[];
  /** They stand before the goods of a fashion shop. */
  leadRows: BuyRow[];
  /** Opens a page of the community. */
  go: (page: string) => void;
}

/** Some niches sell one category in a place of its own. */
export function splitShop(section: BuySection, split: Split): BuySection[] {
  const { creator, niche, strings, products, leadRows, go } = split;
  const words = section.key === 'shop' ? shopSplitWords(strings, niche) : null;
  if (!words) return [section];
  const apart = new Set(products.filter((each) => inSecondPlace(niche, each)).map(({ id }) => id));
  const place = (
    key: 'shop' | 'shop_category',
    label: string,
    line: string,
    rows: BuyRow[],
    page?: string,
  ) => ({
    ...section,
    ...PLACE_MARKS[key],
    key,
    label,
    rows,
    count: rows.length,
    empty: rows.length === 0,
    line: rows.length > 0 ? line : strings.community.buy.hiddenLine.shop,
    open: page && !creator ? () => go(page) : section.open,
  });
  const isFashion = niche === 'lifestyle_fashion';
  const first = [...(isFashion ? leadRows : []), ...section.rows.filter(({ key }) => !apart.has(key))];
  const second = section.rows.filter(({ key }) => apart.has(key));
  const firstPage = isFashion || niche === 'parenting_kids' ? 'market?place=first' : undefined;
  return [
    place('shop', words.first, words.firstLine, first, firstPage),
    {
      ...place('shop_category', words.second, words.secondLine, second, 'shop-place'),
      add: creator ? () => go(`market/manage/new-product?category=${secondCategory(niche)}`) : undefined,
    },
  ];
}
