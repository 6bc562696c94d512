/** The farthest that a row follows the finger, and the distance that answers it. */
export const SWIPE_MAX = 72;
export const SWIPE_AT = 48;

/** Only a clear move to the right is a swipe: everything else scrolls the list. */
export const isSwipe = (dx: number, dy: number) => dx > 12 && dx > 2 * Math.abs(dy);

export const swipeOffset = (dx: number) => Math.min(SWIPE_MAX, Math.max(0, dx));
