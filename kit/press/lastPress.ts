import type { GestureResponderEvent } from 'react-native';

export type Box = Record<'left' | 'top' | 'right' | 'bottom', number>;

export interface PressPlace {
  x: number;
  y: number;
  /** The article that was pressed: its menu keeps clear of it. */
  article?: Box;
}

let last: PressPlace = { x: 0, y: 0 };

/** Where the last press began in the window: menus open beside it. */
export const lastPress = (): Readonly<PressPlace> => last;

/** A key presses the middle of what has the focus. A phone has elements, too, but they don't tell what is around them. */
export function notePress({ nativeEvent, target }: GestureResponderEvent) {
  const pressed = (target ?? nativeEvent?.target) as Partial<Element> | null | undefined;
  const element = pressed?.closest ? (pressed as Element) : null;
  const article = element?.closest('article')?.getBoundingClientRect();
  const { pageX, pageY } = nativeEvent ?? {};
  if (typeof pageX === 'number' && typeof pageY === 'number') last = { x: pageX, y: pageY, article };
  else if (element) {
    const { x, y, width, height } = element.getBoundingClientRect();
    last = { x: x + width / 2, y: y + height / 2, article };
  }
}
