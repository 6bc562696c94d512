import { type ReactNode, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  type GestureResponderHandlers,
  Platform,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { Icon } from '@/kit/icons/Icon';
import { useTheme } from '@/kit/theme/useTheme';

import { SWIPE_AT } from './swipe';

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

type Swiper = (typeof import('./swiper'))['swiper'];
let makeSwiper: Swiper | null = null;

/** What follows the finger comes once the chat rests: until then a post is answered from its menu. */
export const swipeWith = (swiper: Swiper) => {
  makeSwiper = swiper;
};

const TOUCHES = [
  'onStartShouldSetResponder',
  'onMoveShouldSetResponder',
  'onStartShouldSetResponderCapture',
  'onMoveShouldSetResponderCapture',
  'onResponderGrant',
  'onResponderReject',
  'onResponderRelease',
  'onResponderStart',
  'onResponderMove',
  'onResponderEnd',
  'onResponderTerminate',
  'onResponderTerminationRequest',
] as const satisfies readonly (keyof GestureResponderHandlers)[];

/** Hundreds of posts pass by untouched: what follows the finger is made at the first touch. */
function onceTouched(offset: Animated.Value, onStart: () => void) {
  let reply: () => void;
  let handlers: GestureResponderHandlers | undefined;
  const passOn = (touch: (typeof TOUCHES)[number]) => (event: GestureResponderEvent) => {
    handlers ??= makeSwiper?.(offset, onStart, () => reply());
    return handlers?.[touch]?.(event);
  };
  return {
    panHandlers: Object.fromEntries(TOUCHES.map((touch) => [touch, passOn(touch)])),
    answerWith: (onReply: () => void) => {
      reply = onReply;
    },
  };
}

function Swipe({ onReply, off, children }: Required<SwipeReplyProps>) {
  const [offset] = useState(() => new Animated.Value(0));
  const [swiped, setSwiped] = useState(false);
  const [{ panHandlers, answerWith }] = useState(() => onceTouched(offset, () => setSwiped(true)));
  answerWith(onReply);
  return (
    <>
      <Animated.View
        {...(off ? null : panHandlers)}
        // Hundreds of posts pass by without being pulled.
        style={swiped ? [sideways, { transform: [{ translateX: offset }] }] : sideways}
      >
        {children}
      </Animated.View>
      {swiped ? <Arrow offset={offset} /> : null}
    </>
  );
}

/** A browser that took the finger's way for scrolling would tell of it late, and of its end with the next pull. */
const sideways = Platform.OS === 'web' ? ({ touchAction: 'pan-y pinch-zoom' } as ViewStyle) : null;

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
