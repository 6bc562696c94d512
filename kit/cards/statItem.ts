import type { ReactNode } from 'react';

import type { Palette } from '../theme/palette';

/** One figure of a block of figures. The labels of one block differ. */
export interface StatItem {
  label: string;
  /** Ready to show: callers write counts and rupees themselves. */
  value: string | number;
  /** "green", "mint", "red", "gold" or "accent"; some blocks take a colour as well. */
  tone?: string;
  /** Right after the value, where the block has room for it. */
  after?: ReactNode;
}

const tileInks: Record<string, (c: Palette) => string> = {
  green: (c) => c.mint.ink,
  red: (c) => c.red.ink,
  gold: (c) => c.gold.ink,
  accent: (c) => c.primary,
};
const columnInks: Record<string, (c: Palette) => string> = {
  mint: (c) => c.mint.ink,
  red: (c) => c.red.ink,
  gold: (c) => c.gold.ink,
  accent: (c) => c.primaryStrong,
};

export const tileInk = (tone: string | undefined, c: Palette) => tileInks[tone ?? '']?.(c) ?? c.ink;
export const columnInk = (tone: string | undefined, c: Palette) =>
  tone ? (columnInks[tone]?.(c) ?? tone) : c.ink;
