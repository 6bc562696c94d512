import type { GestureResponderEvent } from 'react-native';

export type Box = Record<'left' | 'top' | 'right' | 'bottom', number>;

export interface PressPlace {
  x: number;
  y: number;
  /** The article that was pressed: its menu keeps clear of it. */
  article?: Box;
}

interface NotedPress extends PressPlace {
  /** When the finger came down, by the clock of touches. */
  at: number;
  /** When the app heard of it. On a slow phone that may be much later. */
  heardAt: number;
}

let last: NotedPress = { x: 0, y: 0, at: 0, heardAt: 0 };
let before: NotedPress | null = null;

/** Where the last press began in the window: menus open beside it. */
export const lastPress = (): Readonly<PressPlace> => last;

/** A thumb's second tap lands this close to its first. */
const REACH = 32;
const DOUBLE_MS = 350;
/** Nobody reads new words and decides sooner. */
const READ_MS = 700;
/** After so long a thumb has been elsewhere, if only on the keyboard. */
const REST_MS = 10_000;

/**
 * Whether the last press belongs to the one before it: the second of a double tap, or one on something that has only
 * just come up under the same thumb. It does not count then.
 */
export function isSecondTap(cameUpAt: number) {
  const first = before;
  before = null;
  if (!first || Math.hypot(last.x - first.x, last.y - first.y) > REACH) return false;
  const waited = cameUpAt - first.heardAt;
  const isNew = waited > 0 && waited < REST_MS && Date.now() - cameUpAt < READ_MS;
  if (!isNew && last.at - first.at >= DOUBLE_MS) return false;
  last = first;
  return true;
}

/** A key presses the middle of what has the focus. Only browsers tell what was pressed. */
export function notePress({ nativeEvent, target }: GestureResponderEvent) {
  const pressed: unknown = target ?? nativeEvent?.target;
  const element = typeof HTMLElement === 'function' && pressed instanceof Element ? pressed : null;
  const article = element?.closest('article')?.getBoundingClientRect();
  const { pageX, pageY, timestamp } = nativeEvent ?? {};
  const heardAt = Date.now();
  // Browsers spell it so for keys.
  const at = timestamp ?? (nativeEvent as unknown as Event | undefined)?.timeStamp ?? heardAt;
  const note = (x: number, y: number) => {
    before = last;
    last = { x, y, article, at, heardAt };
  };
  if (typeof pageX === 'number' && typeof pageY === 'number') note(pageX, pageY);
  else if (element) {
    const { x, y, width, height } = element.getBoundingClientRect();
    note(x + width / 2, y + height / 2);
  }
}
