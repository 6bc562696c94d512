/*
 * Follows a finger with the page and decides on release whether to close or spring back. The start
 * of a touch is only noted; the gesture is taken over later, once its direction is clear.
 */
import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type GestureResponderHandlers } from 'react-native';

import { sheetSpring } from '@/kit/motion/motion';

const FAR_ENOUGH = 120;
const BEGINS = 14;

/** A finger that goes down rather than sideways pulls the page along, and closes it from far enough. */
export function usePullDown(onClose: () => void, isOff: boolean) {
  const [pull] = useState(() => new Animated.Value(0));
  const from = useRef({ x: 0, y: 0 });
  const way = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - from.current.y;
  const settle = () => Animated.spring(pull, { ...sheetSpring, toValue: 0 }).start();
  const handlers: GestureResponderHandlers = {
    onStartShouldSetResponderCapture: ({ nativeEvent }) => {
      from.current = { x: nativeEvent.pageX, y: nativeEvent.pageY };
      // Not taken yet, so that buttons and photos under the finger still get their press.
      return false;
    },
    // 30 down and 10 sideways is a pull, as 30 is over both 14 and 20. With 20 sideways it would
    // need more than 40.
    onMoveShouldSetResponderCapture: (event) => {
      const { touches, pageX } = event.nativeEvent;
      return (
        !isOff &&
        touches.length < 2 &&
        way(event) > BEGINS &&
        way(event) > 2 * Math.abs(pageX - from.current.x)
      );
    },
    // Above its starting point the finger moves nothing.
    onResponderMove: (event) => pull.setValue(Math.max(0, way(event))),
    onResponderRelease: (event) => (way(event) > FAR_ENOUGH ? onClose() : settle()),
    onResponderTerminate: settle,
  };
  return { pull, handlers };
}
