/*
 * Follows one touch on a handle: the grant notes where it began, moves shift an animated offset,
 * and the release decides between closing and springing back. The caller draws the offset and
 * spreads the handlers.
 */
import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type GestureResponderHandlers } from 'react-native';

import { sheetSpring } from '../motion/motion';

interface Pull {
  from: number;
  at: number;
  since: number;
}

/** A pull on the handle moves the panel; far or fast enough it closes. */
export function useDragToClose(onClose: () => void) {
  const [drag] = useState(() => new Animated.Value(0));
  const pull = useRef<Pull>(null);
  const settle = () => {
    pull.current = null;
    Animated.spring(drag, { ...sheetSpring, toValue: 0 }).start();
  };
  const start = ({ nativeEvent }: GestureResponderEvent) => {
    pull.current = { from: nativeEvent.pageY, at: nativeEvent.pageY, since: Date.now() };
  };
  const handlers: GestureResponderHandlers = {
    onStartShouldSetResponder: () => true,
    onResponderGrant: start,
    onResponderMove: ({ nativeEvent }) => {
      if (!pull.current) return;
      pull.current.at = nativeEvent.pageY;
      // A pull upward leaves the panel at 0.
      drag.setValue(Math.max(0, nativeEvent.pageY - pull.current.from));
    },
    onResponderRelease: () => {
      const { from = 0, at = 0, since = 0 } = pull.current ?? {};
      const way = at - from;
      // The mean speed since the grant, per millisecond; at least 1 ms avoids dividing by zero.
      const speed = way / Math.max(1, Date.now() - since);
      // 60 in 100 ms (0.6) closes; 60 in 300 ms (0.2) springs back.
      if (way > 110 || (way > 24 && speed > 0.5)) onClose();
      settle();
    },
    onResponderTerminate: settle,
  };
  return { drag, handlers };
}
