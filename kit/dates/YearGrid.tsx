import { useState } from 'react';
import { ScrollView, StyleSheet, type ViewInstance } from 'react-native';

import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

const YEARS_AHEAD = 5;
const YEARS_BACK = 100;

const YEARS_BY_KEY: Partial<Record<string, number>> = {
  ArrowLeft: 1,
  ArrowRight: -1,
  ArrowUp: 4,
  ArrowDown: -4,
};

const takeKeys = (cell: ViewInstance | null) => cell?.focus();

interface YearGridProps {
  value: number;
  onChange: (year: number) => void;
  earliest?: number;
}

/**
 * Years to jump to, the latest first: a date of birth lies hundreds of months back. The keyboard begins at the chosen
 * one, and goes on with the arrows.
 */
export function YearGrid({ value, onChange, earliest }: YearGridProps) {
  const { c } = useTheme();
  const [now] = useState(() => new Date().getFullYear());
  const last = Math.max(now + YEARS_AHEAD, value);
  const first = earliest ?? now - YEARS_BACK;
  const years = Array.from({ length: last - first + 1 }, (_, at) => last - at);
  const [stop, setStop] = useState(Math.max(value, first));
  const keys = {
    onKeyDown: (event: KeyboardEvent) => {
      const by = YEARS_BY_KEY[event.key];
      if (!by) return;
      event.preventDefault();
      if (stop + by >= first && stop + by <= last) setStop(stop + by);
    },
  } as object;
  return (
    <ScrollView {...keys} style={styles.window} contentContainerStyle={styles.grid}>
      {years.map((year) => (
        <Press
          key={year}
          ref={year === stop ? takeKeys : undefined}
          tabIndex={year === stop ? 0 : -1}
          role="radio"
          accessibilityState={{ checked: year === value }}
          onPress={() => onChange(year)}
          style={[styles.cell, year === value && { backgroundColor: c.primarySolid }]}
        >
          <Text style={[typeStyle('slot'), { color: year === value ? '#FFFFFF' : c.ink }]}>{year}</Text>
        </Press>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  window: { height: 246, flexGrow: 0 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
