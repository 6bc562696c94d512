import type { MessageAttachment } from '@/contract/groupMessage';

/** The frame of a photo in a feed, width to height. */
export const FEED_PHOTO_RATIO = 171 / 98;
const TALLEST = 4 / 5;

/** A photo's own shape, within what a feed can bear. */
export const photoRatio = ({ width, height }: Pick<MessageAttachment, 'width' | 'height'>) =>
  width && height ? Math.min(FEED_PHOTO_RATIO, Math.max(TALLEST, width / height)) : 4 / 3;
