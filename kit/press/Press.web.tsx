import { useState } from 'react';
import { type GestureResponderEvent, Pressable, type PressableProps, StyleSheet } from 'react-native';

import { useIsDark } from '../theme/useTheme';
import { ariaState } from './ariaState';
import { clickFromElsewhere } from './clickFromElsewhere';
import './followLinks';
import { useHoldAround } from './heldAsOne';
import { instantPress } from './instantPress';
import { notePress } from './lastPress';
import type { PressProps } from './pressFeel';
import { slopName, usePressRules } from './pressRules';
import { rightClick } from './rightClick';
import { noteTap } from './secondTap';

/** Space presses buttons by itself; the other controls learn it here. */
const spaceless = new Set(['button', 'link', undefined]);

export function Press({
  feel: wanted = 'control',
  feedback,
  style,
  onPress,
  onPressIn,
  onPressOut,
  hitSlop,
  accessibilityState,
  accessibilityValue,
  ...rest
}: PressProps) {
  const isDark = useIsDark();
  const [held, setHeld] = useState(false);
  usePressRules();
  const around = useHoldAround(rest);
  const feel = feedback === 'none' ? 'none' : wanted;
  const tints = feel === 'row' || feel === 'wide';
  const look = StyleSheet.flatten(typeof style === 'function' ? style({ pressed: held && !tints }) : style);
  const given = rest.role ?? rest.accessibilityRole;
  // Browsers know no role for a picture that opens: without one, screen readers pass over it.
  const role = given === 'imagebutton' ? 'button' : given;
  const press =
    onPress &&
    ((event: GestureResponderEvent) => {
      if (clickFromElsewhere(event)) return;
      noteTap(event);
      onPress(event);
    });
  /** A key that is held repeats itself. It has pressed once, and does not press what came up under it either. */
  const onKeyDownCapture = (event: KeyboardEvent) => {
    if (!event.repeat || event.target !== event.currentTarget || !/^(Enter| )$/.test(event.key)) return;
    event.preventDefault();
    event.stopPropagation();
  };
  const onKeyDown = (event: KeyboardEvent) => {
    const asPress = event as unknown as GestureResponderEvent;
    if (event.target !== event.currentTarget) return;
    // Keys cannot hold: what has no other use opens its menu with Enter.
    if (event.key === 'Enter' && !onPress && !rest.disabled) {
      notePress(asPress);
      rest.onLongPress?.(asPress);
    }
    if (event.key !== ' ' || spaceless.has(role ?? undefined)) return;
    event.preventDefault();
    if (!rest.disabled) onPress?.(asPress);
  };
  const web = {
    dataSet: {
      ...(feel !== 'none' && {
        press: feel,
        pressStill: look?.transform ? '1' : undefined,
        pressTone: isDark ? 'd' : undefined,
      }),
      slop: slopName(hitSlop),
    },
    onKeyDownCapture,
    onKeyDown,
    ...(!rest.disabled && rightClick(rest.onLongPress)),
    ...(role === 'button' && { role }),
    // What cannot be pressed is no stop for the keyboard.
    ...(!onPress && !rest.onLongPress && { tabIndex: -1 }),
  } as unknown as PressableProps;
  return (
    <Pressable
      {...instantPress}
      {...ariaState(role, accessibilityState, accessibilityValue)}
      {...web}
      {...rest}
      {...around}
      style={look}
      onPress={press}
      onPressIn={(event) => {
        notePress(event);
        setHeld(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setHeld(false);
        onPressOut?.(event);
      }}
    />
  );
}
