import type { GestureResponderEvent } from 'react-native';

interface Tap {
  x: number;
  y: number;
  /** By the clock of touches: on a slow phone the app may hear of it much later. */
  at: number;
  heardAt: number;
}

/** A thumb's second tap lands this close to its first. */
export const REACH = 32;
export const DOUBLE_MS = 350;
/** Nobody reads new words and decides sooner. */
const READ_MS = 700;
/** After so long a thumb has been elsewhere, if only on the keyboard. */
const REST_MS = 10_000;

let last: Tap | null = null;
let before: Tap | null = null;

function tapOf(event: GestureResponderEvent | undefined): Tap | null {
  const { pageX, pageY, timestamp } = event?.nativeEvent ?? {};
  // Keys and screen readers press at no place: no thumb is there.
  if (!pageX || !pageY) return null;
  const heardAt = Date.now();
  // A browser gives its own click, which spells the time otherwise.
  const at = timestamp ?? (event!.nativeEvent as unknown as Event).timeStamp;
  return { x: pageX, y: pageY, at, heardAt };
}

/** Each control tells of its press before it acts. */
export function noteTap(event: GestureResponderEvent | undefined) {
  before = last;
  last = tapOf(event);
}

/**
 * Whether the press at hand belongs to the one before it: the second of a double tap, or one on something that has
 * only just come up under the same thumb. It does not count then.
 */
export function isSecondTap(cameUpAt: number) {
  if (!last || !before || Math.hypot(last.x - before.x, last.y - before.y) > REACH) return false;
  const waited = cameUpAt - before.heardAt;
  const isNew = waited > 0 && waited < REST_MS && last.heardAt - cameUpAt < READ_MS;
  if (!isNew && last.at - before.at >= DOUBLE_MS) return false;
  last = before;
  return true;
}
