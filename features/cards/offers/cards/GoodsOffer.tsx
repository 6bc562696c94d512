/*
 * Tells food and activity kits from other goods and draws each with its own facts. goodsKindOf
 * gives the kind or null, and GoodsOffer expects one that is not null. Both kinds share kicker,
 * title, picture, price and action. A kit then adds the contents and stock bar from the shop
 * product, which is looked up for kits alone, while food takes its quantity and best-before date
 * from the card.
 */
import type { NicheKey } from '@/contract/niche';
import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { parseDetails } from '@/kit/richText/details';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { HubLinkCardView } from '../../frame/HubCard';
import { useHubVariant } from '../../frame/hubVariant';
import { useShopProduct } from '../../kinds/guides/useShopProduct';
import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { useHubAction } from '../../kit/actions/useHubAction';
import { couponWords } from '../priceWords';
import type { OfferProps } from './ChatOffer';

/** From here down, what is left is said. */
const FEW = 10;

/**
 * The Latin words need boundaries, so "Craft Box" matches and "Kitchen" does not. The Hindi words
 * stand outside them because \b knows only ASCII word characters and finds no edge around
 * Devanagari.
 */
const KIT_WORDS = /\b(kit|box)\b|किट|डिब्बा/i;

type GoodsKind = 'activityKit' | 'foodProduct';

/** Null for goods that are simply sold. */
export function goodsKindOf(
  { kind, product, title }: OfferCardData,
  niche: NicheKey | null,
): GoodsKind | null {
  // A food label decides before the niche or title is looked at. A kit has to pass three tests: it
  // is physical, its niche is one of the two, and its title has a kit word.
  if (kind !== 'product') return null;
  if (product?.foodLabel) return 'foodProduct';
  const isParcel = product?.physical && (niche === 'parenting_kids' || niche === 'arts_crafts');
  return isParcel && KIT_WORDS.test(title) ? 'activityKit' : null;
}

/** Something sent by post, with what its buyer asks first: how much it is, or what is in the box. */
export function GoodsOffer({ card, onOpen, kind }: OfferProps & { kind: GoodsKind }) {
  const strings = useStrings();
  const { itemCards, offers } = strings;
  const words = offers.product;
  const variant = useHubVariant();
  const { title, closed } = useHubAction(card, words.buy, words.open);
  const isKit = kind === 'activityKit';
  // Food passes a null id rather than skipping the call, since a hook must run on each render.
  // Until a product is there, the three fields are undefined.
  const { details, stock, stockStart } = useShopProduct({ id: isKit ? card.id : null }) ?? {};
  const { foodLabel, stock: left } = card.product ?? {};
  // Kits show a stock bar instead, so this is for food: 1 to 10 left is said, while 0, 11 or an
  // unknown stock gives null.
  const few = !isKit && left && left <= FEW ? words.left(left) : null;
  const common = { label: card.title, onOpen };
  const data = {
    kicker: itemCards.kind[kind],
    title: card.title,
    imageUri: publicAssetUrl(card.imageKey),
    price: card.status === 'owned' ? null : hubPrice(card, offers.free),
    action: { title, icon: 'bag' as const, onPress: onOpen, disabled: closed },
  };
  if (isKit) {
    // Each bullet in the details becomes one thing in the box, its spans joined into plain text.
    // Other blocks return an empty array, which flatMap drops.
    const inBox = parseDetails(details).flatMap((block) =>
      block.kind === 'bullet' ? block.spans.map(({ text }) => text).join('') : [],
    );
    // Both numbers must be known and above 0, which also keeps the division sound: 12 left of 40
    // gives 0.3, and a stock of 0 gives no bar.
    const bar =
      stock && stockStart ? { value: stock / stockStart, label: itemCards.leftOf(stock, stockStart) } : null;
    const line = dotted(words.shipped, couponWords(card, strings));
    const box = { recyclingKey: card.id, inBox, stock: bar, line, was: hubWas(card) };
    return <HubLinkCardView variant={variant} card={{ ...common, kind, data: { ...data, ...box } }} />;
  }
  // A missing value becomes an empty string and is filtered out, so no label stands without its
  // value.
  const facts = [
    { label: itemCards.quantity, value: foodLabel?.netQuantity ?? '' },
    { label: itemCards.bestBefore, value: foodLabel?.bestBefore ?? '' },
  ].filter(({ value }) => value);
  const line = dotted(words.shipped, few, couponWords(card, strings));
  return <HubLinkCardView variant={variant} card={{ ...common, kind, data: { ...data, facts, line } }} />;
}
