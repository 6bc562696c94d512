/*
 * Holds a tag while it is being typed and turns it into the tag that is posted. newTag starts an
 * empty draft at a point, and lookTagOf cleans its texts.
 */
import type { LookTag } from '@/contract/structuredPosts';
import { typedPaise } from '@/core/format/money';
import { normalizeLink } from '@/kit/richText/webLinks';

import type { Point } from './photoFrame';

export const MOST_TAGS = 8;

export interface LookTagDraft extends Point {
  product: string;
  /** As it was typed. */
  price: string;
  url: string;
  pickId: string | null;
  productId: string | null;
}

export const newTag = (point: Point): LookTagDraft => ({
  ...point,
  product: '',
  price: '',
  url: '',
  pickId: null,
  productId: null,
});

/**
 * Three decimals: 0.33333 becomes 0.333.
 */
const rounded = (share: number) => Math.round(share * 1000) / 1000;

export function lookTagOf({ x, y, product, price, url, pickId, productId }: LookTagDraft): LookTag {
  // An empty, unreadable or zero price is falsy, so pricePaise is then left out.
  const pricePaise = typedPaise(price);
  return {
    x: rounded(x),
    y: rounded(y),
    product: product.trim(),
    ...(pricePaise && { pricePaise }),
    url: normalizeLink(url),
    ...(pickId && { pickId }),
    ...(productId && { productId }),
  };
}
