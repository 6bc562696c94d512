import type { ReactNode } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

export interface KeyboardPaddedProps {
  /** The room below while the keyboard is down. */
  closed: number;
  /** The room between the content and the keyboard. */
  open: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A bottom padding that moves with the keyboard, frame by frame. */
export function useKeyboardPadding(closed: number, open: number) {
  const { progress } = useReanimatedKeyboardAnimation();
  return useAnimatedStyle(
    () => ({ paddingBottom: closed + (open - closed) * progress.value }),
    [closed, open],
  );
}

/** A bar that rises with the keyboard. It stands at the window's foot: Android leaves the window its height. */
export function KeyboardPadded({ closed, open, style, children, onLayout }: KeyboardPaddedProps) {
  const { height } = useReanimatedKeyboardAnimation();
  const lifted = useAnimatedStyle(() => ({ paddingBottom: -height.value }));
  return (
    <Animated.View style={lifted}>
      <Animated.View style={[style, useKeyboardPadding(closed, open)]} onLayout={onLayout}>
        {children}
      </Animated.View>
    </Animated.View>
  );
}
