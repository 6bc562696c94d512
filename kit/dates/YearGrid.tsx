import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

const YEARS_AHEAD = 5;
const YEARS_BACK = 100;

interface YearGridProps {
  value: number;
  onChange: (year: number) => void;
  earliest?: number;
}

/** Years to jump to, the latest first: a date of birth lies hundreds of months back. */
export function YearGrid({ value, onChange, earliest }: YearGridProps) {
  const { c } = useTheme();
  const [now] = useState(() => new Date().getFullYear());
  const last = Math.max(now + YEARS_AHEAD, value);
  const years = Array.from({ length: last - (earliest ?? now - YEARS_BACK) + 1 }, (_, at) => last - at);
  return (
    <ScrollView style={styles.window} contentContainerStyle={styles.grid}>
      {years.map((year) => (
        <Press
          key={year}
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
