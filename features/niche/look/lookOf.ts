/*
 * Reads a look from a post's loosely typed payload, with a default for what is missing. lookOf
 * decides whether there is a look at all and passes each tag through tagOf; the helpers at the end
 * work on such tags.
 */
import type { GroupMessage } from '@/contract/groupMessage';
import type { LookPayload, LookTag } from '@/contract/structuredPosts';
import { rupees } from '@/core/format/rupees';
import { fieldsOf, listOf, numberOf, textOf } from '@/core/posts/payloadFields';

export interface Look extends Omit<LookPayload, 'type'> {
  isAd: boolean;
}

function tagOf(value: unknown): LookTag {
  const tag = fieldsOf(value);
  // Zero or less counts as no price, so pieceWords then gives the name alone.
  const price = numberOf(tag.pricePaise) ?? 0;
  // A tag without a place lands in the middle of the photo.
  return {
    x: numberOf(tag.x) ?? 0.5,
    y: numberOf(tag.y) ?? 0.5,
    product: textOf(tag.product) ?? '',
    pricePaise: price > 0 ? price : undefined,
    url: textOf(tag.url) ?? '',
    pickId: textOf(tag.pickId),
    productId: textOf(tag.productId),
  };
}

/** The look of a post; without a photo there is none. */
export function lookOf({ payload, body }: Pick<GroupMessage, 'payload' | 'body'>): Look | null {
  const imageAssetId = textOf(payload?.imageAssetId);
  if (payload?.type !== 'look' || !imageAssetId) return null;
  return {
    title: textOf(payload.title) ?? body ?? '',
    imageAssetId,
    tags: listOf(payload.tags).map(tagOf),
    series: textOf(payload.series),
    stylistBookingTypeId: textOf(payload.stylistBookingTypeId),
    isAd: payload.paidPartnership === true,
  };
}

/** "Indigo kurta, ₹1,450" */
export const pieceWords = ({ product, pricePaise }: LookTag, joint = ', ') =>
  pricePaise ? `${product}${joint}${rupees(pricePaise)}` : product;

/**
 * A pick is enough without a url, since pieceUrl asks for its address.
 */
export const leadsOut = ({ url, pickId }: LookTag) => Boolean(url || pickId);
