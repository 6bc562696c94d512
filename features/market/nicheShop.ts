import type { MarketProduct, MarketKind } from '@/contract/market';
import type { NicheKey } from '@/contract/niche';
import type { Strings } from '@/strings/Strings';

type Niche = string | null | undefined;

/** The niches that sell one category in a place of its own, and that category. */
export const SPLIT_SHOP = {
  parenting_kids: 'printables',
  lifestyle_fashion: 'presets',
  travel: 'guides',
  spiritual_astrology: 'puja',
} as const satisfies Partial<Record<NicheKey, string>>;

const splits = (niche: Niche): niche is keyof typeof SPLIT_SHOP => Object.hasOwn(SPLIT_SHOP, niche ?? '');

export const secondCategory = (niche: Niche) => (splits(niche) ? SPLIT_SHOP[niche] : null);

export const inSecondPlace = (niche: Niche, { category }: { category?: string | null }) =>
  splits(niche) && category?.trim().toLowerCase() === secondCategory(niche);

/** How something new begins. Prompt packs are files, and so is what has a second place, but for things for a puja. */
export function startOf(niche: Niche, category?: string): { kind?: MarketKind; category?: string } {
  if (inSecondPlace(niche, { category }))
    return { category, ...(category !== 'puja' && { kind: 'digital' }) };
  return niche === 'ai_tools' ? { kind: 'digital' } : {};
}

/** The names and lines of a niche's two shop places; null where there is one. */
export const shopSplitWords = ({ nicheB: { shopSplit } }: Strings, niche: Niche) =>
  splits(niche) ? shopSplit[niche] : null;

const KINDS: MarketKind[] = ['digital', 'physical'];

export const kindChips = (
  { nicheB: { nicheShop: words } }: Strings,
  products: readonly Pick<MarketProduct, 'kind'>[],
) =>
  KINDS.map((key) => {
    const has = ({ kind }: Pick<MarketProduct, 'kind'>) => kind === key;
    return { key, label: words[key], count: products.filter(has).length, has };
  }).filter(({ count }) => count > 0);

type Described = Pick<MarketProduct, 'kind' | 'description' | 'shipping' | 'facts'>;

/** The one line under a product. */
export function kindLine(
  { market, nicheB: { nicheShop: words } }: Strings,
  { kind, description, shipping, facts }: Described,
) {
  const kindWord = facts.format || facts.kindWord || description.split('\n')[0]?.trim() || null;
  if (kind === 'digital') return kindWord ? words.digitalLine(kindWord) : words.digitalOnly;
  const days = shipping?.dispatchDays;
  if (!days) return kindWord;
  return facts.sizeRange ? words.sizeDays(facts.sizeRange, days.max) : market.shipsIn(days.min, days.max);
}

const SHOP_NICHES = [
  'health_nutrition',
  'beauty',
  'arts_crafts',
  'parenting_kids',
  'business',
  'other',
] as const satisfies NicheKey[];

/** How a niche dresses its shop; null where it does not. */
export function nicheShop(strings: Strings, niche: Niche, name: string, place?: string) {
  const dressed = SHOP_NICHES.find((each) => each === niche);
  if (!dressed) return null;
  return {
    purpose: strings.nicheB.nicheShop.purpose[dressed](name),
    title: place === 'first' ? (shopSplitWords(strings, dressed)?.first ?? null) : null,
    chips: (products: readonly MarketProduct[]) =>
      dressed === 'health_nutrition' ? null : kindChips(strings, products),
    line: (product: Described) => kindLine(strings, product),
  };
}

/** Finding looks takes a read of every group, so only niches that post them pay for it. */
export const postsLooks = (niche: Niche) => niche === 'lifestyle_fashion' || niche === 'beauty';
