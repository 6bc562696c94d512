/*
 * Draws a decorative map out of plain views, with no map data behind it. Colours come from the
 * theme and the chat, while all places are fixed shares of the frame, so the drawing spreads with
 * the card's width.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { useTheme } from '@/kit/theme/useTheme';

/**
 * Where the upright streets stand, as shares of the width. Each value is also a key and must not
 * repeat.
 */
const DOWN = ['20%', '40%', '60%', '80%'] as const;
const ACROSS = ['33%', '66%'] as const;
/**
 * Left and top of each pin's point. The left value is also the key, so no two pins may share it.
 */
const PINS = [
  ['16%', '42%'],
  ['36%', '22%'],
  ['52%', '56%'],
  ['69%', '30%'],
  ['86%', '50%'],
] as const;

/** A drawn map: streets, a road and five pins. */
export function MapArt() {
  const { c } = useTheme();
  const { tint, solid } = useChatColours();
  const street = { backgroundColor: c.hairline };
  // Later views lie on top, so this order matters: ground, streets, the road across them, then the
  // pins.
  return (
    <View aria-hidden style={styles.map}>
      <Grad colors={[tint, c.sheet]} angle={135} />
      {DOWN.map((left) => (
        <View key={left} style={[styles.down, street, { left }]} />
      ))}
      {ACROSS.map((top) => (
        <View key={top} style={[styles.across, street, { top }]} />
      ))}
      <View style={[styles.road, { backgroundColor: c.sheet }]} />
      {PINS.map(([left, top]) => (
        <KitIcon key={left} name="pin" size={28} color={solid} style={[styles.pin, { left, top }]} />
      ))}
    </View>
  );
}

/**
 * The road reaches 20 past both sides so that its tilted ends fall outside the frame, where
 * `overflow` clips them. A pin is 28 wide, so -14 centres it on its point.
 */
const styles = StyleSheet.create({
  map: { height: 120, overflow: 'hidden' },
  down: { position: 'absolute', top: 0, bottom: 0, width: 1 },
  across: { position: 'absolute', left: 0, right: 0, height: 1 },
  road: {
    position: 'absolute',
    top: '58%',
    left: -20,
    right: -20,
    height: 12,
    borderRadius: 6,
    transform: [{ rotate: '-4deg' }],
  },
  // Its tip stands at the point.
  pin: { position: 'absolute', marginLeft: -14, marginTop: -26 },
});
