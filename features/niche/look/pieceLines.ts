import type { LookTag } from '@/contract/structuredPosts';
import { fromPaise, typedPaise } from '@/core/format/money';
import { fieldsOf, textOf } from '@/core/posts/payloadFields';
import { isWebLink, normalizeLink } from '@/kit/richText/webLinks';

/** A piece of a posted look, as it is corrected. */
export interface PieceLine {
  /** Its place among the tags that were posted, from 1: the others keep theirs when it is taken out. */
  number: number;
  product: string;
  price: string;
  url: string;
}

export const piecesOfTags = (tags: readonly LookTag[]) =>
  tags.map(({ product, pricePaise, url }, at): PieceLine => ({
    number: at + 1,
    product,
    price: fromPaise(pricePaise),
    url,
  }));

/** "2. Tan leather sandals · 1299 · https://example.com" */
export const pieceLines = (pieces: readonly PieceLine[]) =>
  pieces
    .map(({ number, ...told }) => `${number}. ${[told.product, told.price, told.url].join(' · ')}`)
    .join('\n');

export const piecesIn = (text: string) =>
  text.split('\n').flatMap((line): PieceLine[] => {
    const [, number, product = '', price = '', url = ''] =
      /^(\d+)\.(.*)·([^·]*)·([^·]*)$/.exec(line)?.map((part) => part.trim()) ?? [];
    return number ? [{ number: Number(number), product, price, url }] : [];
  });

export const isPiece = ({ product, price, url }: PieceLine) =>
  Boolean(product) && (!price || typedPaise(price) !== null) && (!url || isWebLink(url));

/** The tags with what was corrected. A piece with another link is no longer the pick that it was. */
export const correctedTags = (pieces: readonly PieceLine[], posted: readonly unknown[]) =>
  pieces.map(({ number, product, price, url: typed }) => {
    const { pricePaise: _before, pickId, ...tag } = fieldsOf(posted[number - 1]);
    const url = normalizeLink(typed);
    const pricePaise = typedPaise(price);
    const isSameLink = url === (textOf(tag.url) ?? '');
    return {
      ...tag,
      product,
      url,
      ...(pricePaise && { pricePaise }),
      ...(pickId && isSameLink ? { pickId } : {}),
    };
  });
