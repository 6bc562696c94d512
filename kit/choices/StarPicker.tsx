/*
 * Shows five stars as buttons, filled up to the current rating, and reports the number of the one
 * pressed. The rating is held by the caller.
 */
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { useTheme } from '../theme/useTheme';

interface StarGlyphProps {
  on: boolean;
  color: string;
  size?: number;
}

export const StarGlyph = ({ on, color, size = 30 }: StarGlyphProps) => (
  <KitIcon name="star" size={size} color={color} filled={on} />
);

/** One to five stars; 0 is none yet. */
export function StarPicker({ value, onRate }: { value: number; onRate: (stars: number) => void }) {
  // With a value of 3, stars 1 to 3 are filled but only the third is announced as selected. No
  // star reports 0, so a rating cannot be cleared from here.
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      {[1, 2, 3, 4, 5].map((stars) => (
        <Press
          key={stars}
          role="button"
          accessibilityLabel={`${stars} ★`}
          accessibilityState={{ selected: stars === value }}
          hitSlop={4}
          onPress={() => onRate(stars)}
          style={styles.star}
        >
          <StarGlyph on={stars <= value} color={stars <= value ? c.primary : c.ink3} />
        </Press>
      ))}
    </View>
  );
}

/**
 * A glyph of 30 with 6 of padding around it is 42 wide, and the hitSlop of 4 brings the touch area
 * to 50.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 6 },
  star: { padding: 6 },
});
