import { useState } from 'react';
import { Animated, type GestureResponderEvent, Pressable, StyleSheet, type ViewStyle } from 'react-native';

import { prefersReducedMotion } from '../motion/reducedMotion';
import { useTheme } from '../theme/useTheme';
import { useHoldAround } from './heldAsOne';
import { instantPress } from './instantPress';
import { notePress } from './lastPress';
import { PressDriver } from './PressDriver';
import { type PressProps, ROUND_TINT, ROW_TINT } from './pressFeel';
import { noteTap } from './secondTap';

const Moving = Animated.createAnimatedComponent(Pressable);

const corners = ({
  borderRadius,
  borderTopLeftRadius,
  borderTopRightRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
}: ViewStyle) => ({
  borderRadius,
  borderTopLeftRadius,
  borderTopRightRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
});

/** Whoever listens, or has a switch in place of fingers, is told that a thing can be held, and holds it by this. */
const heldByAction = ({ onLongPress, disabled }: PressProps): Partial<PressProps> | null =>
  onLongPress && !disabled
    ? {
        accessibilityActions: [{ name: 'longpress' }],
        onAccessibilityAction: (event) =>
          event.nativeEvent.actionName === 'longpress' &&
          onLongPress(event as unknown as GestureResponderEvent),
      }
    : null;

export function Press({
  feel: wanted = 'control',
  feedback,
  style,
  onPress,
  onPressIn,
  onPressOut,
  children,
  ...rest
}: PressProps) {
  const { mode, isDark } = useTheme();
  const [driver] = useState(() => new PressDriver(prefersReducedMotion()));
  const [held, setHeld] = useState(false);
  const around = useHoldAround(rest);
  const feel = feedback === 'none' ? 'none' : wanted;
  const tints = feel === 'row' || feel === 'wide';
  const look =
    StyleSheet.flatten(typeof style === 'function' ? style({ pressed: held && !tints }) : style) ?? {};
  const tint = feel === 'round' && isDark ? ROUND_TINT : ROW_TINT[mode];
  const { opacity: pressed, transform } = driver.style;
  // What is faded because it cannot be used stays so.
  const opacity = look.opacity === undefined ? pressed : Animated.multiply(pressed, look.opacity);
  // A control that is turned or shrunk by its own style keeps it and only fades.
  const moving = feel === 'none' ? null : { opacity, transform: look.transform ?? transform };
  return (
    <Moving
      {...instantPress}
      {...heldByAction(rest)}
      {...rest}
      {...around}
      style={[look, moving]}
      onPress={
        onPress &&
        ((event) => {
          noteTap(event);
          onPress(event);
        })
      }
      onPressIn={(event) => {
        notePress(event);
        driver.pressIn(feel);
        if (typeof style === 'function') setHeld(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        driver.release();
        if (typeof style === 'function') setHeld(false);
        onPressOut?.(event);
      }}
    >
      {children}
      {tints || feel === 'round' ? (
        <Animated.View
          style={[
            StyleSheet.absoluteFill,
            corners(look),
            { backgroundColor: tint, opacity: driver.tint, pointerEvents: 'none' },
          ]}
        />
      ) : null}
    </Moving>
  );
}
