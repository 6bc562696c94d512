import { type ReactNode, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, StyleSheet } from 'react-native';

import { tap } from '@/kit/feedback';
import { Icon } from '@/kit/icons/Icon';
import { nativeDriver } from '@/kit/motion/nativeDriver';
import { useTheme } from '@/kit/theme/useTheme';

import { isSwipe, SWIPE_AT, swipeOffset } from './swipe';

interface SwipeReplyProps {
  onReply?: () => void;
  /** The post cannot be answered yet. It keeps its place in the tree, so that nothing in it is built anew. */
  off?: boolean;
  children: ReactNode;
}

/** A pull to the right answers the post. The view around it holds the arrow that comes into sight. */
export const SwipeReply = ({ onReply, off = false, children }: SwipeReplyProps) =>
  onReply ? (
    <Swipe onReply={onReply} off={off}>
      {children}
    </Swipe>
  ) : (
    children
  );

/** A mouse that moves over a post selects its words. */
const isMouse = ({ nativeEvent }: GestureResponderEvent) =>
  (nativeEvent as { type?: string }).type?.startsWith('mouse') ?? false;

function swiper(offset: Animated.Value, onStart: () => void) {
  let reply: () => void;
  let told = false;
  const settle = () => {
    told = false;
    Animated.spring(offset, { toValue: 0, bounciness: 4, useNativeDriver: nativeDriver }).start();
  };
  const { panHandlers } = PanResponder.create({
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
  });
  return {
    panHandlers,
    answerWith: (onReply: () => void) => {
      reply = onReply;
    },
  };
}

function Swipe({ onReply, off, children }: Required<SwipeReplyProps>) {
  const [offset] = useState(() => new Animated.Value(0));
  const [swiped, setSwiped] = useState(false);
  const [{ panHandlers, answerWith }] = useState(() => swiper(offset, () => setSwiped(true)));
  answerWith(onReply);
  return (
    <>
      <Animated.View
        {...(off ? null : panHandlers)}
        // Hundreds of posts pass by without being pulled.
        style={swiped && { transform: [{ translateX: offset }] }}
      >
        {children}
      </Animated.View>
      {swiped ? <Arrow offset={offset} /> : null}
    </>
  );
}

function Arrow({ offset }: { offset: Animated.Value }) {
  const { c } = useTheme();
  const opacity = offset.interpolate({
    inputRange: [0, 24, SWIPE_AT],
    outputRange: [0, 0.3, 1],
    extrapolate: 'clamp',
  });
  const scale = offset.interpolate({
    inputRange: [0, SWIPE_AT],
    outputRange: [0.6, 1],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      style={[styles.arrow, { backgroundColor: c.primarySoft, opacity, transform: [{ scale }] }]}
    >
      <Icon name="corner-up-left" size={17} color={c.primaryStrong} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    left: 14,
    top: '50%',
    marginTop: -22,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
