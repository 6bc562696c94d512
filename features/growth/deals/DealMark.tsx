import type { BrandEnquiry } from '@/contract/brands';
import { GroupMark } from '@/kit/people/GroupMark';
import type { TileTone } from '@/kit/theme/tileTones';

const TONES = ['gold', 'teal', 'violet', 'blue', 'pink', 'green', 'orange'] as const satisfies TileTone[];

/** The first letters of a name's first two words. */
export const brandLetters = (name: string) =>
  name
    .split(/\s+/)
    .filter((word) => /^[\p{L}\p{N}]/u.test(word))
    .slice(0, 2)
    .map((word) => [...word][0]!.toUpperCase())
    .join('') || '?';

/** The first deal of a list has the community's own colour; the others take turns. */
export const dealTone = (n: number) => (n === 0 ? undefined : TONES[(n - 1) % TONES.length]);

/** `n`: the deal's place in the list, from 0. */
export const DealMark = ({ e: { brandName }, n }: { e: Pick<BrandEnquiry, 'brandName'>; n: number }) => (
  <GroupMark name={brandName} letters={brandLetters(brandName)} tone={dealTone(n)} />
);
