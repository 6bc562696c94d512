import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';

import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';
import { TopButton } from '../buttons/TopButton';
import { monthGrid } from './monthGrid';
import { YearGrid } from './YearGrid';

interface CalendarProps {
  value: Date;
  onChange: (day: Date) => void;
  minimumDate?: Date;
}

const dayNumber = (date: Date) => date.getFullYear() * 10_000 + date.getMonth() * 100 + date.getDate();

const DAYS_BY_KEY: Partial<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -7,
  ArrowDown: 7,
};

/** One month to pick a day from. The keyboard stops at one day of it, and goes on with the arrows. */
export function Calendar({ value, onChange, minimumDate }: CalendarProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const { monthBefore, monthAfter } = useStrings().uiKit;
  const [first, setFirst] = useState(() => new Date(value.getFullYear(), value.getMonth(), 1));
  const [picksYear, setPicksYear] = useState(false);
  const [year, month] = [first.getFullYear(), first.getMonth()];
  const name = (options: Intl.DateTimeFormatOptions, date: Date) =>
    new Intl.DateTimeFormat(`${locale}-IN`, options).format(date);
  const earliest = minimumDate ? dayNumber(minimumDate) : 0;
  // The first of January 2023 was a Sunday.
  const weekdays = Array.from({ length: 7 }, (_, at) =>
    name({ weekday: 'narrow' }, new Date(2023, 0, 1 + at)),
  );
  const isShown = value.getFullYear() === year && value.getMonth() === month;
  const firstOpen = minimumDate && dayNumber(first) < earliest ? minimumDate : first;
  const stop = isShown && dayNumber(value) >= earliest ? value : firstOpen;
  const stopped = useRef<ViewInstance>(null);
  const takesFocus = useRef(false);
  useEffect(() => {
    if (takesFocus.current) stopped.current?.focus();
    takesFocus.current = false;
  });
  const goToYear = (picked: number) => {
    setFirst(new Date(picked, month, 1));
    setPicksYear(false);
    takesFocus.current = true;
    // The chosen day moves along: "Done" must not give a day of the year that was left.
    const day = new Date(picked, month, Math.min(value.getDate(), new Date(picked, month + 1, 0).getDate()));
    if (dayNumber(day) >= earliest) onChange(day);
  };
  const keys = {
    onKeyDown: (event: KeyboardEvent) => {
      const by = DAYS_BY_KEY[event.key];
      if (!by) return;
      event.preventDefault();
      const day = new Date(stop.getFullYear(), stop.getMonth(), stop.getDate() + by);
      if (dayNumber(day) < earliest) return;
      takesFocus.current = true;
      setFirst(new Date(day.getFullYear(), day.getMonth(), 1));
      onChange(day);
    },
  } as object;
  if (picksYear) return <YearGrid value={year} onChange={goToYear} earliest={minimumDate?.getFullYear()} />;
  return (
    <View style={{ gap: 4 }}>
      <View style={styles.head}>
        <TopButton
          kitIcon="back"
          inset
          size={36}
          label={monthBefore}
          onPress={() => setFirst(new Date(year, month - 1, 1))}
        />
        <Press role="button" onPress={() => setPicksYear(true)} style={styles.name}>
          <Text aria-live="polite" style={[typeStyle('heading'), { color: c.ink }]}>
            {name({ month: 'long', year: 'numeric' }, first)}
          </Text>
          <KitIcon name="chevDown" size="s" color={c.meta} />
        </Press>
        <TopButton
          kitIcon="chev"
          inset
          size={36}
          label={monthAfter}
          onPress={() => setFirst(new Date(year, month + 1, 1))}
        />
      </View>
      <View aria-hidden style={styles.week}>
        {weekdays.map((letter, at) => (
          <Text key={`${letter}-${at}`} style={[typeStyle('metaSm'), styles.letter, { color: c.meta }]}>
            {letter}
          </Text>
        ))}
      </View>
      <View {...keys} style={{ gap: 4 }}>
        {monthGrid(year, month).map((week, at) => (
          <View key={`week-${at}`} style={styles.week}>
            {week.map((day, column) => {
              if (!day) return <View key={`empty-${column}`} style={styles.cell} />;
              const date = new Date(year, month, day);
              const on = dayNumber(date) === dayNumber(value);
              const off = dayNumber(date) < earliest;
              const stops = dayNumber(date) === dayNumber(stop);
              return (
                <Press
                  key={day}
                  role="radio"
                  aria-label={name({ day: 'numeric', month: 'long', weekday: 'long' }, date)}
                  accessibilityState={{ checked: on, disabled: off }}
                  disabled={off}
                  ref={stops ? stopped : undefined}
                  tabIndex={stops ? 0 : -1}
                  onPress={() => onChange(date)}
                  style={[styles.cell, on && { backgroundColor: c.primarySolid }, off && { opacity: 0.35 }]}
                >
                  <Text style={[typeStyle('slot'), { color: on ? '#FFFFFF' : c.ink }]}>{day}</Text>
                </Press>
              );
            })}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 36,
  },
  week: { flexDirection: 'row' },
  letter: { flex: 1, textAlign: 'center' },
  cell: { flex: 1, height: 42, borderRadius: 21, alignItems: 'center', justifyContent: 'center' },
});
