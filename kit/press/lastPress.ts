import type { GestureResponderEvent } from 'react-native';

const point = { x: 0, y: 0 };

/** Where the last press began in the window: menus open beside it. */
export const lastPress = (): Readonly<typeof point> => point;

export function notePress({ nativeEvent }: GestureResponderEvent) {
  const { pageX, pageY } = nativeEvent ?? {};
  if (typeof pageX !== 'number' || typeof pageY !== 'number') return;
  point.x = pageX;
  point.y = pageY;
}
