import { Animated, type GestureResponderEvent, PanResponder } from 'react-native';

import { tap } from '@/kit/feedback';
import { nativeDriver } from '@/kit/motion/nativeDriver';

import { isSwipe, SWIPE_AT, swipeOffset } from './swipe';

/** A mouse that moves over a post selects its words. */
const isMouse = ({ nativeEvent }: GestureResponderEvent) =>
  (nativeEvent as { type?: string }).type?.startsWith('mouse') ?? false;

/** Moves a post with the finger, and answers it where the finger lets go far enough. */
export function swiper(offset: Animated.Value, onStart: () => void, reply: () => void) {
  let told = false;
  const settle = () => {
    told = false;
    Animated.spring(offset, { toValue: 0, bounciness: 4, useNativeDriver: nativeDriver }).start();
  };
  return PanResponder.create({
    onMoveShouldSetPanResponder: (event, { dx, dy }) => isSwipe(dx, dy) && !isMouse(event),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: onStart,
    onPanResponderMove: (_, { dx }) => {
      const at = swipeOffset(dx);
      offset.setValue(at);
      const reached = at >= SWIPE_AT;
      if (reached && !told) tap();
      told = reached;
    },
    onPanResponderRelease: (_, { dx }) => {
      if (dx >= SWIPE_AT) reply();
      settle();
    },
    onPanResponderTerminate: settle,
  }).panHandlers;
}
