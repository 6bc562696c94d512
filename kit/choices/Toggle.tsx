/*
 * Draws a switch whose thumb and coloured fill both follow one animated number between 0 and 1.
 * The caller owns the value: a press reports the opposite, and the switch moves only once the new
 * value comes back in.
 */
import { Animated, StyleSheet, View } from 'react-native';

import { tap } from '../feedback';
import { useFollow } from '../motion/useFollow';
import { Press } from '../press/Press';
import { tapSlop } from '../buttons/tapSlop';
import { useTheme } from '../theme/useTheme';

interface ToggleProps {
  value: boolean;
  onValueChange?: (value: boolean) => void;
  accessibilityLabel?: string;
  disabled?: boolean;
  /** The track's colour while on. */
  trackColor?: string;
}

const WIDTH = 50;
const HEIGHT = 30;
const THUMB = 26;

/** An on-off switch. */
export function Toggle({
  value,
  onValueChange,
  accessibilityLabel,
  disabled = false,
  trackColor,
}: ToggleProps) {
  const { c, isDark } = useTheme();
  // The single source for the motion: its value is the fill's opacity and, interpolated, the
  // thumb's shift, so colour and position stay in step.
  const slide = useFollow(value ? 1 : 0);
  // The thumb travels 50 - 26 - 4 = 20. The 4 is the track's padding of 2 on both sides, so it
  // must change along with that padding.
  const shift = slide.interpolate({ inputRange: [0, 1], outputRange: [0, WIDTH - THUMB - 4] });
  // The track keeps this colour even while on; the fill lies over it and fades in.
  const rest = isDark ? '#485267' : '#C3C9D6';
  return (
    <Press
      role="switch"
      feel="none"
      aria-label={accessibilityLabel}
      accessibilityState={{ checked: value, disabled }}
      disabled={disabled}
      hitSlop={tapSlop(WIDTH, HEIGHT)}
      onPress={() => {
        tap();
        onValueChange?.(!value);
      }}
      style={[styles.track, { backgroundColor: rest }, disabled && styles.off]}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          styles.fill,
          { opacity: slide, backgroundColor: trackColor ?? c.primarySolid },
        ]}
      />
      <Animated.View style={{ transform: [{ translateX: shift }] }}>
        <View style={styles.thumb} />
      </Animated.View>
    </Press>
  );
}

/**
 * The thumb's 26 plus the padding of 2 above and below fills the height of 30.
 */
const styles = StyleSheet.create({
  track: { width: WIDTH, height: HEIGHT, borderRadius: HEIGHT / 2, padding: 2, flexShrink: 0 },
  fill: { borderRadius: HEIGHT / 2 },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 3px rgba(13,17,28,0.25)',
  },
  off: { opacity: 0.45 },
});
