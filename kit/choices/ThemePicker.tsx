/*
 * Shows each hue of HUE_KEYS as a radio, either as small wrapping dots or as gradient tiles in
 * rows of six. One `cell` function builds both looks, so the press, label and checked state are
 * shared and only size and paint differ. The chosen hue is the caller's, passed in as `value`.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { tap } from '../feedback';
import { KitIcon } from '../icons/KitIcon';
import { Grad } from '../pictures/Grad';
import { Press } from '../press/Press';
import { mix } from '../theme/colour';
import { HUE_KEYS, type HueKey, hues } from '../theme/hues';

interface ThemePickerProps {
  value: HueKey;
  onChange: (hue: HueKey) => void;
  /** Small round dots instead of tiles in rows of six. */
  dots?: boolean;
}

const PER_ROW = 6;

/** The colour of a community. */
export function ThemePicker({ value, onChange, dots = false }: ThemePickerProps) {
  const texts = useStrings().createCommunity;
  // The label falls back to the raw key when the texts have no name for a hue. Pressing the chosen
  // hue skips the feedback but still calls onChange.
  const cell = (key: HueKey) => {
    const on = key === value;
    const { primary } = hues[key];
    return (
      <Press
        key={key}
        feel="none"
        role="radio"
        aria-label={texts.hues[key] ?? key}
        accessibilityState={{ checked: on }}
        hitSlop={dots ? 6 : 0}
        onPress={() => {
          if (!on) tap();
          onChange(key);
        }}
        style={({ pressed }) => [
          dots ? [styles.dot, { backgroundColor: primary }] : styles.tile,
          pressed && styles.pressed,
        ]}
      >
        {dots ? null : <Grad colors={[mix(primary, '#FFFFFF', 0.3), primary]} angle={149} />}
        {on ? <KitIcon name="check" size={dots ? 16 : 18} stroke={2.4} color="#FFFFFF" /> : null}
      </Press>
    );
  };
  // Eight hues would make rows of 6 and 2, the second topped up with four empty tiles. Without
  // these, space-between would push the two to opposite edges. Only the tile look uses the rows.
  const rows = Array.from({ length: Math.ceil(HUE_KEYS.length / PER_ROW) }, (_, row) =>
    HUE_KEYS.slice(row * PER_ROW, (row + 1) * PER_ROW),
  );
  return (
    <View role="radiogroup" aria-label={texts.colour} style={dots ? styles.dots : styles.tiles}>
      {dots
        ? HUE_KEYS.map(cell)
        : rows.map((row) => (
            <View key={row[0]} style={styles.row}>
              {row.map(cell)}
              {Array.from({ length: PER_ROW - row.length }, (_, at) => (
                <View key={at} style={styles.tile} />
              ))}
            </View>
          ))}
    </View>
  );
}

/**
 * Six tiles of 14% take 84% of a row, and space-between spreads the other 16% over five gaps. For
 * the dots, the gap of 12 is just twice their hitSlop of 6, so neighbouring touch areas meet
 * without overlapping.
 */
const styles = StyleSheet.create({
  tiles: { gap: 10, paddingTop: 4, maxWidth: 420 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: {
    width: '14%',
    aspectRatio: 1,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dots: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  dot: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  pressed: { transform: [{ scale: 0.95 }] },
});
