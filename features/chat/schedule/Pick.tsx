/*
 * Draws a chip that acts as a radio button. It keeps no state: the parent says whether it is on or
 * off and changes that in onPress. The chips share a row by their base width and grow to fill it.
 */
import { StyleSheet } from 'react-native';

import { useSelectedColour } from '@/kit/theme/useSelectedColour';
import { useLayer } from '@/kit/contexts';
import { tap } from '@/kit/feedback';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PickProps {
  label: string;
  on: boolean;
  off?: boolean;
  /** Two to a row instead of three. */
  half?: boolean;
  onPress: () => void;
}

/** One of the days or times to choose from. */
export function Pick({ label, on, off = false, half = false, onPress }: PickProps) {
  const { c } = useTheme();
  const selected = useSelectedColour();
  // The resting colour depends on the layer that the chip lies on.
  const rest = useLayer() === 'page' ? c.sheet : c.inset;
  // A chosen time can run out while it is on. The chip then stays checked for a screen reader but
  // loses its fill and turns pale.
  const isOn = on && !off;
  return (
    <Press
      role="radio"
      accessibilityState={{ checked: on, disabled: off }}
      disabled={off}
      onPress={() => {
        // The feedback comes first, before the parent draws anew.
        tap();
        onPress();
      }}
      style={[styles.chip, half && styles.half, { backgroundColor: isOn ? selected : rest }]}
    >
      <Text
        numberOfLines={1}
        style={[typeStyle('chip'), { color: isOn ? '#FFFFFF' : off ? c.ink3 : c.ink }, off && styles.off]}
      >
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexGrow: 1,
    flexBasis: '30%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  half: { flexBasis: '46%' },
  off: { opacity: 0.7 },
});
