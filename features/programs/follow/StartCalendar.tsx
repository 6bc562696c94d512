/*
 * Lets a member choose the date on which a run begins, and turns a program's weeks into steps and
 * its usual week into slots. PickDateSheet wraps StartCalendar and closes after a choice;
 * StartCalendar pages through the months and asks startAllowed which dates can be pressed. The
 * chosen date belongs to the caller and comes back in as value, while the month in view is kept
 * here. Dates are YYYY-MM-DD text, so comparing them as strings follows the calendar.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ProgramDetail } from '@/contract/programs';
import { dayMonth, INDIA, monthYear } from '@/core/format/dates/dayWords';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Slots } from '@/kit/choices/Slots';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import type { StepItem } from '@/kit/rows/StepLine';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { istDate } from '../programDays';
import { monthRows, monthStart, START_AHEAD_DAYS, startAllowed, weekdayOf } from './startDates';

/** The parts of a program, a step each; null without any. In a run, `week` is the one that it stands in. */
export function useWeekBlockSteps(
  { weekBlocks }: Pick<ProgramDetail, 'weekBlocks'>,
  week = 0,
): StepItem[] | null {
  const words = useStrings().nicheA.programs;
  // Null instead of an empty list lets WholeProgram leave out the heading together with the steps.
  if (weekBlocks.length === 0) return null;
  // Both ends belong to a block. In week 5, a block of weeks 1 to 4 is done, 5 to 8 is now and 9
  // to 12 is next.
  return weekBlocks.map(({ from, to, title, note }) => ({
    title: words.weekBlock(from, to, title),
    meta: note || undefined,
    state: week > to ? 'done' : week >= from ? 'now' : 'next',
  }));
}

/**
 * Sunday is 0 and comes last. An entry's position is the index into pattern, its value the index
 * into weekdayShort.
 */
const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];

interface WeekPatternProps {
  /**
   * Seven entries, Monday's first.
   */
  pattern: readonly string[];
  startOn?: string | null;
}

/** What each day of a usual week brings. */
export function WeekPattern({ pattern, startOn }: WeekPatternProps) {
  const { weekdayShort } = useStrings().programs;
  // With another length the entries could not be matched to weekdays, so nothing is drawn.
  if (pattern.length !== 7) return null;
  // The marked slot is the weekday of the start, or today's without one. Its number becomes text
  // because the slots' keys are text. An entry that is missing or just spaces shows a dot.
  return (
    <Card>
      <Slots
        tall
        cols={7}
        value={String(weekdayOf(startOn ?? istDate(0)))}
        slots={MONDAY_FIRST.map((weekday, at) => ({
          key: String(weekday),
          label: weekdayShort[weekday] ?? '',
          small: pattern[at]?.trim() ? pattern[at] : '·',
        }))}
      />
    </Card>
  );
}

interface StartCalendarProps {
  value: string | null;
  /**
   * Called with allowed dates alone, since the others are disabled.
   */
  onChange: (date: string) => void;
  mondayOnly: boolean;
}

/** The days on which a run may begin, month by month. */
export function StartCalendar({ value, onChange, mondayOnly }: StartCalendarProps) {
  const { c } = useTheme();
  const words = useStrings().nicheA.programs;
  // Months counted from the current one. It cannot drop below 0, because the button for earlier
  // dates is drawn only above it.
  const [offset, setOffset] = useState(0);
  const month = monthYear(monthStart(offset), INDIA);
  // Another month is offered if its first day is still in range. With 2 May as the last date,
  // April leads on to May, but May does not lead on to June.
  const hasLater = monthStart(offset + 1) <= istDate(START_AHEAD_DAYS);
  // A null in a row is a place outside the month. It gets an empty cell of the same width, which
  // keeps the dates under their weekday letters.
  return (
    <View style={{ gap: 10 }}>
      <Text style={[typeStyle('row'), { color: c.ink }]}>{month}</Text>
      <View role="radiogroup" style={{ gap: 4 }}>
        <View style={styles.row}>
          {words.dayLetters.map((letter, at) => (
            <Text key={at} style={[typeStyle('caption'), styles.head, { color: c.ink3 }]}>
              {letter}
            </Text>
          ))}
        </View>
        {monthRows(offset).map((row, at) => (
          <View key={at} style={styles.row}>
            {row.map((date, column) =>
              date ? (
                <Day
                  key={date}
                  date={date}
                  allowed={startAllowed(date, mondayOnly)}
                  on={date === value}
                  onPress={() => onChange(date)}
                />
              ) : (
                <View key={column} style={styles.cell} />
              ),
            )}
          </View>
        ))}
      </View>
      {offset > 0 || hasLater ? (
        <View style={styles.ways}>
          {offset > 0 ? (
            <Button variant="mini" title={words.earlierDates} onPress={() => setOffset(offset - 1)} />
          ) : null}
          {hasLater ? (
            <Button variant="mini" title={words.laterDates} onPress={() => setOffset(offset + 1)} />
          ) : null}
        </View>
      ) : null}
    </View>
  );
}

interface DayProps {
  date: string;
  allowed: boolean;
  on: boolean;
  onPress: () => void;
}

function Day({ date, allowed, on, onPress }: DayProps) {
  const { c } = useTheme();
  // A value that is not allowed is not shown as chosen, for example a Tuesday when runs begin on
  // Mondays.
  const selected = allowed && on;
  const boxShadow = selected && c.shadow.select !== 'none' ? c.shadow.select : undefined;
  // The cell shows just the day, so the label gives a screen reader the month too. From
  // '2026-02-05' the slice takes '05', and Number drops the zero.
  return (
    <Press
      role="radio"
      aria-label={dayMonth(date, INDIA)}
      accessibilityState={{ checked: selected, selected, disabled: !allowed }}
      disabled={!allowed}
      onPress={onPress}
      style={[styles.cell, styles.day, { boxShadow }, allowed && !selected && { backgroundColor: c.inset }]}
    >
      {selected ? <Grad colors={c.select} radius={10} /> : null}
      <Text
        style={[
          styles.number,
          { color: selected ? '#FFFFFF' : allowed ? c.ink : c.ink3 },
          !allowed && { fontFamily: font.rn.regular },
        ]}
      >
        {Number(date.slice(8))}
      </Text>
    </Press>
  );
}

interface PickDateSheetProps extends StartCalendarProps {
  open: boolean;
  onClose: () => void;
}

export function PickDateSheet({ open, onClose, onChange, ...calendar }: PickDateSheetProps) {
  const words = useStrings().nicheA.programs;
  // The last date on which a run may begin, from the same limit that ends the paging in
  // StartCalendar.
  const last = dayMonth(istDate(START_AHEAD_DAYS), INDIA);
  return (
    <Sheet
      open={open}
      title={words.pickStart}
      subtitle={calendar.mondayOnly ? words.calendarSubMonday(last) : words.calendarSub(last)}
      onClose={onClose}
    >
      <StartCalendar
        {...calendar}
        onChange={(date) => {
          // The caller gets the date first, then the sheet closes, so one press is enough.
          onChange(date);
          onClose();
        }}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  head: { flex: 1, textAlign: 'center' },
  cell: { flex: 1, minHeight: 42 },
  day: { alignItems: 'center', justifyContent: 'center', borderRadius: 10 },
  number: { fontFamily: font.rn.semibold, fontSize: 15, lineHeight: 20 },
  ways: { flexDirection: 'row', gap: 8 },
});
