/*
 * Draws one day as a pressable tile, in a larger look or a smaller inset one. Its looks come from
 * three flags: chosen, faded and off, of which chosen wins for the colours.
 */
import { StyleSheet } from 'react-native';

import { dayChip, dayLong } from '@/core/format/dayLabels';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface DayTileProps {
  day: string;
  on: boolean;
  onPress: () => void;
  faded?: boolean;
  /** The look for a tile on a card; it names the month, too. */
  inset?: boolean;
  /** No calls are taken on this day. */
  off?: boolean;
}

export function DayTile({ day, on, onPress, faded = false, inset = false, off = false }: DayTileProps) {
  const { c } = useTheme();
  // The chip label is cut at its spaces and only the first two parts are used. The inset look
  // replaces the second part with what follows the last comma of the long label.
  const [weekday, date] = dayChip(day).split(' ');
  // Both flags block the press but look different: faded dims the whole tile, off takes away its
  // fill and greys the text.
  const disabled = faded || off;
  const resting = off
    ? { fill: undefined, first: c.ink3, second: c.ink3 }
    : { fill: inset ? c.inset : c.sheet, first: c.ink, second: inset ? c.meta : c.ink };
  // A chosen tile keeps its solid look even when it is off, yet it stays disabled.
  const { fill, first, second } = on
    ? { fill: c.primarySolid, first: '#FFFFFF', second: '#FFFFFF' }
    : resting;
  return (
    <Press
      role="button"
      feel="wide"
      aria-label={dayLong(day)}
      accessibilityState={{ selected: on, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, { backgroundColor: fill }, inset && styles.inset, faded && styles.faded]}
    >
      {on && inset ? <Grad colors={c.select} radius={12} /> : null}
      <Text variant="caption" style={{ color: first }}>
        {weekday}
      </Text>
      <Text
        variant={inset ? 'caption' : 't17'}
        weight={off && !on ? 'medium' : 'bold'}
        style={{ color: second }}
      >
        {inset ? dayLong(day).split(', ').at(-1) : date}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: { minWidth: 54, alignItems: 'center', gap: 2, padding: 10, borderRadius: 16 },
  inset: { borderRadius: 12 },
  faded: { opacity: 0.45 },
});
