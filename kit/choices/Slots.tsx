/*
 * Lays slots out in rows of equal cells, of which one may be checked. Slots cuts the list into
 * rows, fills up a short last row with empty cells, and gives each SlotCell its checked state and
 * press handler. The checked key belongs to the caller and is only reported through onChange.
 */
import { StyleSheet, View } from 'react-native';

import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

export interface Slot {
  key: string;
  label: string;
  small?: string;
  /** Cannot be chosen. */
  off?: boolean;
}

interface SlotsProps {
  slots: readonly Slot[];
  /**
   * Null, undefined or an unknown key leaves every cell unchecked.
   */
  value: string | null | undefined;
  /**
   * Without it the cells still look and act pressable, but a press has no effect.
   */
  onChange?: (key: string) => void;
  cols?: number;
  tall?: boolean;
}

/**
 * Ten slots in 4 columns give Math.ceil(2.5) = 3 rows of 4, 4 and 2, and Slots then adds two empty
 * cells to the last. No slots give no rows. `cols` must be a positive whole number.
 */
const rowsOf = (slots: readonly Slot[], cols: number) =>
  Array.from({ length: Math.ceil(slots.length / cols) }, (_, at) => slots.slice(at * cols, (at + 1) * cols));

/** A grid of times or days. */
export function Slots({ slots, value, onChange, cols = 4, tall = false }: SlotsProps) {
  return (
    <View role="radiogroup" style={styles.grid}>
      {rowsOf(slots, cols).map((row) => (
        <View key={row[0]?.key} style={styles.line}>
          {row.map((slot) => (
            <SlotCell
              key={slot.key}
              slot={slot}
              checked={slot.key === value}
              tall={tall}
              onPress={() => onChange?.(slot.key)}
            />
          ))}
          {Array.from({ length: cols - row.length }, (_, at) => (
            <View key={`empty-${at}`} style={styles.cell} />
          ))}
        </View>
      ))}
    </View>
  );
}

interface SlotCellProps {
  slot: Slot;
  checked: boolean;
  tall: boolean;
  onPress: () => void;
}

function SlotCell({ slot: { label, small, off = false }, checked, tall, onPress }: SlotCellProps) {
  const { c } = useTheme();
  const struck = off && styles.struck;
  // Checked wins over off: a slot that is both keeps the solid face and white text, though it
  // stays struck through and disabled.
  const face = checked ? c.primarySolid : off ? '#EEF0F5' : c.sheet;
  return (
    <Press
      role="radio"
      accessibilityState={{ checked, disabled: off }}
      disabled={off}
      onPress={onPress}
      style={[styles.cell, styles.face, tall && styles.tall, { backgroundColor: face }]}
    >
      <Text
        numberOfLines={1}
        style={[typeStyle('slot'), struck, { color: checked ? '#FFFFFF' : off ? '#9AA1B2' : c.ink }]}
      >
        {label}
      </Text>
      {small ? (
        <Text
          numberOfLines={1}
          style={[typeStyle('slotSmall'), struck, { color: checked ? 'rgba(255,255,255,0.85)' : c.meta }]}
        >
          {small}
        </Text>
      ) : null}
    </Press>
  );
}

/**
 * `cell` is shared by slots and fillers, so both take the same share of a row. `tall` must come
 * after `face` in the style list to replace the height of 46 with 58.
 */
const styles = StyleSheet.create({
  grid: { gap: 8 },
  line: { flexDirection: 'row', gap: 8 },
  cell: { flex: 1, minWidth: 0 },
  face: {
    height: 46,
    borderRadius: 15,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  tall: { height: 58 },
  struck: { textDecorationLine: 'line-through' },
});
