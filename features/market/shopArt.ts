/*
 * Gives the rows of a shop an icon and a tone by niche and position. ARTS holds a short list for
 * some niches, and shopArt walks through it and begins again at its end.
 */
import type { NicheKey } from '@/contract/niche';

import type { ProductLook } from './kit/productLook';

const art = (icon: ProductLook['icon'], tone: ProductLook['tone']): ProductLook => ({ icon, tone });

/**
 * The annotation lets plain strings be looked up, while `satisfies` at the end still has the
 * compiler refuse a key that is no niche.
 */
const ARTS: Partial<Record<string, ProductLook[]>> = {
  trading_finance: [
    art('chart', 'green'),
    art('file', 'blue'),
    art('wallet', 'gold'),
    art('chart', 'violet'),
  ],
  exam_prep: [
    art('file', 'teal'),
    art('book', 'orange'),
    art('globe', 'blue'),
    art('file', 'violet'),
    art('mappin', 'green'),
    art('file', 'pink'),
  ],
  careers: [
    art('file', 'blue'),
    art('file', 'violet'),
    art('pen', 'teal'),
    art('link', 'gold'),
    art('rupee', 'green'),
    art('send', 'orange'),
  ],
  cooking: [art('utensils', 'orange'), art('sparkle', 'gold'), art('utensils', 'red'), art('gift', 'pink')],
  travel: [art('globe', 'teal'), art('mappin', 'blue'), art('mappin', 'green'), art('globe', 'orange')],
  lifestyle_fashion: [
    art('book', 'pink'),
    art('sparkle', 'gold'),
    art('book', 'violet'),
    art('sparkle', 'teal'),
  ],
  spiritual_astrology: [
    art('sun', 'gold'),
    art('gift', 'violet'),
    art('sparkle', 'orange'),
    art('star', 'red'),
  ],
  music_dance: [art('music', 'violet'), art('file', 'pink'), art('gift', 'gold'), art('headphones', 'teal')],
} satisfies Partial<Record<NicheKey, ProductLook[]>>;

/** The art of a shop's row in a niche that has art of its own. */
export function shopArt(niche: string | null | undefined, index: number) {
  // A missing niche becomes '', which has no entry, and so gives null. With four arts, index 5
  // takes 5 % 4 = 1, the second one.
  const arts = ARTS[niche ?? ''];
  return arts?.[index % arts.length] ?? null;
}
