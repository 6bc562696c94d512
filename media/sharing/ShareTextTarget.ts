/** Where a shared text goes; "more" is the phone's own share window. */
export type ShareTextTarget = 'whatsapp' | 'telegram' | 'more' | 'linkedin' | 'x' | 'instagram';

/** The most characters that count. */
export const SHARE_TEXT_MAX: Record<ShareTextTarget, number> = {
  whatsapp: 300,
  telegram: 300,
  more: 300,
  linkedin: 600,
  x: 240,
  instagram: 2200,
};

/** The least and the most hashtags, with the product's own. */
export const HASHTAG_COUNTS: Record<ShareTextTarget, readonly [least: number, most: number]> = {
  whatsapp: [0, 0],
  telegram: [0, 0],
  more: [0, 0],
  linkedin: [3, 5],
  x: [2, 2],
  instagram: [5, 8],
};
