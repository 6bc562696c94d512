import { Animated, Easing } from 'react-native';

import { PRESS_IN_MS, PRESS_OUT_MS, pressedLook, type PressFeel, type PressFeelOptions } from './pressFeel';

const easing = Easing.out(Easing.quad);

/** Moves one pressable on the phone's own animation thread, however busy the app is. */
export class PressDriver {
  private readonly scale = new Animated.Value(1);
  private readonly opacity = new Animated.Value(1);
  /** From no overlay (0) to the pressed tint (1). */
  readonly tint = new Animated.Value(0);
  readonly style = { opacity: this.opacity, transform: [{ scale: this.scale }] };
  private base = 1;

  constructor(private readonly reducedMotion: boolean) {}

  pressIn(feel: PressFeel, { base = 1, scale = true }: PressFeelOptions = {}) {
    if (feel === 'none') return;
    const look = pressedLook(base, feel, this.reducedMotion || !scale);
    this.base = base;
    this.move(look.scale, look.opacity, feel === 'control' ? 0 : 1, PRESS_IN_MS);
  }

  release() {
    this.move(this.base, 1, 0, PRESS_OUT_MS);
  }

  private move(scale: number, opacity: number, tint: number, duration: number) {
    const to = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: true });
    Animated.parallel([to(this.scale, scale), to(this.opacity, opacity), to(this.tint, tint)]).start();
  }
}
