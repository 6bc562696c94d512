import type { ReactNode } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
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

/**
 * A bar that rises with the keyboard. It stands at the window's foot: Android leaves the window its height. Where a small
 * phone has too little room for all of it, it covers the page's head: behind the keyboard lies nothing of it. What scrolls
 * above it fills the rest of the page (`flex: 1`): one as high as its content would take the bar's room.
 */
export function KeyboardPadded({ closed, open, style, children, onLayout }: KeyboardPaddedProps) {
  const { height } = useReanimatedKeyboardAnimation();
  // The layout folds up what is left no room inside the bar's own margins, and draws it behind the keyboard. Above a
  // comment's field they are a little wider than `open`.
  const least = 2 * open + 4;
  const lifted = useAnimatedStyle(
    () => ({ paddingBottom: -height.value, minHeight: least - height.value }),
    [least],
  );
  return (
    <Animated.View style={[styles.upwards, lifted]}>
      <Animated.View style={[style, useKeyboardPadding(closed, open)]} onLayout={onLayout}>
        {children}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ upwards: { flexShrink: 1, justifyContent: 'flex-end' } });
