import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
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

/** The cells around a day: each needs some width of its own. */
export function cellsAround(strip: readonly DayStripCell[], day = 1) {
  if (strip.length <= MOST_CELLS) return strip;
  const from = Math.min(Math.max(0, day - 1 - MOST_CELLS / 2), strip.length - MOST_CELLS);
  return strip.slice(from, from + MOST_CELLS);
}

/** A cell for each day, filled as far as its items are done. */
export function DayStrip({ strip, current, selected, onSelect }: DayStripProps) {
  const { c, isDark } = useTheme();
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  const { dayN } = programs;
  // A long program shows a part of itself, around today until it is moved. Another day begins anew.
  const [moved, setMoved] = useState<{ on: number | undefined; around: number } | null>(null);
  const cells = cellsAround(strip, moved?.on === current ? moved?.around : current);
  const first = cells[0]?.day ?? 1;
  const last = cells.at(-1)?.day ?? 1;
  const row = (
    <View role="list" style={styles.row}>
      {cells.map(({ day, done, total }) => {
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
              day === selected && !isCurrent && [styles.selected, { borderColor: c.ink3 }],
            ]}
          >
            {null}
          </Press>
        );
      })}
    </View>
  );
  if (cells.length === strip.length) return row;
  const move = (days: number) => setMoved({ on: current, around: first + MOST_CELLS / 2 + days });
  return (
    <View style={styles.long}>
      {row}
      <View style={styles.moves}>
        <Button
          variant="mini"
          title={words.earlierDates}
          disabled={first === 1}
          onPress={() => move(-MOST_CELLS / 2)}
        />
        <Text variant="m">{words.daysShown(first, last)}</Text>
        <Button
          variant="mini"
          title={words.laterDates}
          disabled={last === strip.length}
          onPress={() => move(MOST_CELLS / 2)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, paddingVertical: 3 },
  long: { gap: 8 },
  moves: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  cell: { flex: 1, minWidth: 4, height: 22, borderRadius: 5 },
  selected: { borderWidth: 2, transform: [{ scaleY: 1.18 }] },
});
