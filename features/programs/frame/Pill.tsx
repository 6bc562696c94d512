/*
 * Draws one pressable pill that keeps no state of its own: the caller says whether it is ticked
 * and hears of each press. Its fill depends on that state and on the layer it lies on.
 */
import { StyleSheet } from 'react-native';

import { useSelectedColour } from '@/kit/theme/useSelectedColour';
import { useLayer } from '@/kit/contexts';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface PillProps {
  label: string;
  on: boolean;
  onPress: () => void;
}

/** A small thing to tick: a set, or a number that members send. */
export function Pill({ label, on, onPress }: PillProps) {
  const { c } = useTheme();
  const selected = useSelectedColour();
  // An unticked pill takes the sheet colour on the page and the inset colour on other layers, to
  // stand apart from its ground.
  const onPage = useLayer() === 'page';
  return (
    <Press
      {...instantPress}
      role="button"
      accessibilityState={{ selected: on }}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: on ? selected : onPage ? c.sheet : c.inset }]}
    >
      <Text numberOfLines={1} style={[typeStyle('chip'), { color: on ? '#FFFFFF' : c.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 20 },
});
