import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

export interface DayStripCell {
  day: number;
  done: number;
  total: number;
}

interface DayStripProps {
  strip: readonly DayStripCell[];
  current?: number;
  selected?: number;
  onSelect?: (day: number) => void;
}

/** As many as a phone has room for. */
const MOST_CELLS = 40;

/** The cells around today: each needs some width of its own. */
export function cellsAround(strip: readonly DayStripCell[], current = 1) {
  if (strip.length <= MOST_CELLS) return strip;
  const from = Math.min(Math.max(0, current - 1 - MOST_CELLS / 2), strip.length - MOST_CELLS);
  return strip.slice(from, from + MOST_CELLS);
}

/** A cell for each day, filled as far as its items are done. */
export function DayStrip({ strip, current, selected, onSelect }: DayStripProps) {
  const { c, isDark } = useTheme();
  const { dayN } = useStrings().programs;
  return (
    <View role="list" style={styles.row}>
      {cellsAround(strip, current).map(({ day, done, total }) => {
        const isComplete = total > 0 && done >= total;
        const isCurrent = day === current;
        const strength = isCurrent ? (isDark ? 0.34 : 0.3) : 0.42;
        const isTinted = isCurrent || done > 0;
        return (
          <Press
            key={day}
            {...instantPress}
            role="button"
            aria-label={dayN(day)}
            accessibilityState={{ selected: day === selected, disabled: !onSelect }}
            disabled={!onSelect}
            onPress={() => onSelect?.(day)}
            style={[
              styles.cell,
              { backgroundColor: isComplete ? c.primary : isTinted ? rgba(c.primary, strength) : c.sheet },
              isCurrent && { borderWidth: 2, borderColor: c.primary },
              day === selected && !isCurrent && styles.selected,
            ]}
          >
            {null}
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, paddingVertical: 3 },
  cell: { flex: 1, minWidth: 4, height: 22, borderRadius: 5 },
  selected: { transform: [{ scaleY: 1.18 }] },
});
