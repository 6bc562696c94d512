/*
 * Draws a month as rows of seven days, with spans of several days as bars and other entries as
 * dots or pills. The grid gives each span a lane, works out how many lanes a week needs, and hands
 * every cell its bars by lane and its single entries. PhoneCell and WideCell take the same props
 * and differ in how much they write out. Selection is held by the caller and comes back through
 * onSelect.
 */
import { StyleSheet, View } from 'react-native';

import type { CalendarEntry } from '@/contract/calendar';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { clockOf, covers, isMonday, isSpan, laneMap, monthOf, spanOf, weekdayLetter } from './calendarDays';
import { useEntryColours } from './entryColours';

/** How many bars, pills or dots a day has room for. */
const ROOM = 3;

interface CalendarGridProps {
  /** Whole weeks from Monday on. */
  days: readonly number[];
  entries: readonly CalendarEntry[];
  /** Days of other months stand back. */
  month: number;
  /**
   * Compared with === to the numbers in days, as selected is, so both must be exactly such a
   * number: a later hour of the same day would mark no cell.
   */
  today: number;
  selected: number;
  onSelect: (day: number) => void;
  /** Room for words in the days. */
  wide: boolean;
}

interface CellProps {
  day: number;
  /** What the day holds of each lane. */
  bars: readonly (CalendarEntry | undefined)[];
  /**
   * Entries of this day that are not spans; the cell itself cuts them to the room it has.
   */
  singles: readonly CalendarEntry[];
  inMonth: boolean;
  isToday: boolean;
  isSelected: boolean;
}

export function CalendarGrid({ days, entries, month, today, selected, onSelect, wide }: CalendarGridProps) {
  const { c } = useTheme();
  // One map for all weeks, so a span that runs past Sunday keeps its lane in the next row.
  const lanes = laneMap(entries);
  // A narrow window drops the sixth row unless its Monday is still in the month. If the 1st is a
  // Sunday, that row begins on the 30th and stays in a month of 30 days; if the 1st is a
  // Wednesday, it begins on the 3rd of the next month and goes.
  const weeks = Array.from({ length: days.length / 7 }, (_, row) => days.slice(row * 7, row * 7 + 7)).filter(
    ([first], row) => wide || row < 5 || monthOf(first!) === month,
  );
  const Cell = wide ? WideCell : PhoneCell;
  return (
    <View>
      <View aria-hidden style={styles.week}>
        {days.slice(0, 7).map((day) => (
          <Text key={day} style={[typeStyle('metaSm'), styles.letter, { color: c.meta }]}>
            {weekdayLetter(day)}
          </Text>
        ))}
      </View>
      {weeks.map((week) => {
        const spans = entries.filter((entry) => isSpan(entry) && week.some((day) => covers(entry, day)));
        // Lanes count from 0, so a week whose only span lies in lane 2 needs 3 lanes, two of them
        // blank. The leading 0 covers a week without spans, where Math.max would otherwise give
        // -Infinity.
        const used = Math.max(0, ...spans.map(({ id }) => lanes.get(id)! + 1));
        // On a phone, a span in lane 3 or higher gets no bar, though the day's label still counts
        // it.
        const laneCount = wide ? used : Math.min(used, ROOM);
        return (
          <View
            key={week[0]}
            style={[styles.week, wide && { borderTopWidth: 1, borderTopColor: c.hairline }]}
          >
            {week.map((day) => {
              // Holds spans and single entries alike, so the spoken count may be higher than the
              // number of marks drawn.
              const onDay = entries.filter((entry) => covers(entry, day));
              return (
                <Press
                  key={day}
                  role="button"
                  aria-label={`${new Date(day).toDateString()}: ${onDay.length}`}
                  accessibilityState={{ selected: day === selected }}
                  onPress={() => onSelect(day)}
                  style={[
                    styles.cell,
                    wide && styles.wideCell,
                    wide && day === selected && { backgroundColor: c.primarySoft },
                  ]}
                >
                  <Cell
                    day={day}
                    bars={Array.from({ length: laneCount }, (_, lane) =>
                      spans.find((span) => lanes.get(span.id) === lane && covers(span, day)),
                    )}
                    singles={onDay.filter((entry) => !isSpan(entry))}
                    inMonth={monthOf(day) === month}
                    isToday={day === today}
                    isSelected={day === selected}
                  />
                </Press>
              );
            })}
          </View>
        );
      })}
    </View>
  );
}

function PhoneCell({ day, bars, singles, inMonth, isToday, isSelected }: CellProps) {
  const { c } = useTheme();
  const colours = useEntryColours();
  // Today comes before selected, here and in the ink below, so choosing today does not change its
  // disc.
  const fill = isToday ? c.primary : isSelected ? c.primarySoft : undefined;
  const plain = inMonth ? c.ink : c.ink3;
  const ink = isToday ? c.primaryInk : isSelected ? c.primaryStrong : plain;
  return (
    <>
      <View style={[styles.disc, { backgroundColor: fill }]}>
        <Text style={[typeStyle('slot'), { color: ink }]}>{new Date(day).getDate()}</Text>
      </View>
      {bars.map((span, lane) => (
        <View
          key={`lane-${lane}`}
          style={[
            styles.thinBar,
            span && { backgroundColor: colours(span.kind).strong },
            span && spanOf(span).first === day && styles.thinStart,
            span && spanOf(span).last === day && styles.thinEnd,
          ]}
        />
      ))}
      <View style={styles.dots}>
        {singles.slice(0, ROOM).map(({ id, kind }) => (
          <View key={id} style={[styles.dot, { backgroundColor: colours(kind).strong }]} />
        ))}
      </View>
    </>
  );
}

/**
 * Leaves isSelected out, because in a wide window the grid paints the selection on the whole cell.
 */
function WideCell({ day, bars, singles, inMonth, isToday }: CellProps) {
  const { c } = useTheme();
  const { more } = useStrings().manageTab.calendar;
  // Blank lanes take room, too: with 2 lanes and 4 single entries, 1 pill is shown and 3 are left
  // for the words below. With 4 lanes the difference is -1, and without the floor of 0 slice would
  // show all entries but the last.
  const shown = Math.max(0, ROOM - bars.length);
  // Falls below zero when there is room to spare, so the line of words asks for more than 0.
  const left = singles.length - shown;
  const ink = isToday ? c.primary : inMonth ? c.ink : c.meta;
  return (
    <>
      <Text style={[typeStyle('slotSmall'), styles.number, isToday && styles.bold, { color: ink }]}>
        {new Date(day).getDate()}
      </Text>
      {bars.map((span, lane) =>
        span ? (
          <Bar key={span.id} span={span} day={day} />
        ) : (
          <View key={`lane-${lane}`} style={styles.pill} />
        ),
      )}
      {singles.slice(0, shown).map((entry) => (
        <Pill key={entry.id} entry={entry} />
      ))}
      {left > 0 ? (
        <Text numberOfLines={1} style={[styles.words, styles.more, { color: c.meta }]}>
          {more(left)}
        </Text>
      ) : null}
    </>
  );
}

/**
 * Begins and ends on its day, so it has both rounded ends, unlike a Bar in the middle of its span.
 */
function Pill({ entry }: { entry: CalendarEntry }) {
  const { c } = useTheme();
  const { strong, soft } = useEntryColours()(entry.kind);
  return (
    <View
      style={[styles.pill, styles.starts, styles.ends, { backgroundColor: soft, borderLeftColor: strong }]}
    >
      <Text numberOfLines={1} style={[styles.words, { color: c.ink }]}>
        {entry.allDay ? entry.title : `${clockOf(entry.at)} ${entry.title}`}
      </Text>
    </View>
  );
}

/** One day of an entry of several days. It says its name where it begins, and again each Monday. */
function Bar({ span, day }: { span: CalendarEntry; day: number }) {
  const { c } = useTheme();
  const { strong, soft } = useEntryColours()(span.kind);
  const { first, last } = spanOf(span);
  // A span from Wednesday to the next Tuesday is named on Wednesday and on Monday, and only
  // Tuesday closes it on the right. Sunday stays open, as the bar goes on in the next row.
  const starts = day === first || isMonday(day);
  return (
    <View
      style={[
        styles.pill,
        { backgroundColor: soft },
        starts && [styles.starts, { borderLeftColor: strong }],
        day === last && styles.ends,
      ]}
    >
      <Text numberOfLines={1} style={[styles.words, { color: c.ink }]}>
        {starts ? span.title : ' '}
      </Text>
    </View>
  );
}

/**
 * A blank lane in a wide cell uses pill as the bars do, and its fixed height keeps a span level
 * across the week.
 */
const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  letter: { flex: 1, textAlign: 'center', paddingBottom: 6 },
  cell: { flex: 1, minWidth: 0, minHeight: 50, paddingVertical: 3 },
  wideCell: { minHeight: 104, paddingVertical: 6, gap: 3 },
  disc: {
    alignSelf: 'center',
    minWidth: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 2,
  },
  thinBar: { height: 4, marginBottom: 2 },
  thinStart: { marginLeft: 5, borderTopLeftRadius: 2, borderBottomLeftRadius: 2 },
  thinEnd: { marginRight: 5, borderTopRightRadius: 2, borderBottomRightRadius: 2 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 3, height: 6, marginTop: 1 },
  dot: { width: 5, height: 5, borderRadius: 2.5 },
  number: { paddingHorizontal: 8 },
  bold: { fontFamily: font.rn.bold },
  pill: { height: 20, justifyContent: 'center', paddingHorizontal: 5 },
  starts: { marginLeft: 3, borderLeftWidth: 3, borderTopLeftRadius: 5, borderBottomLeftRadius: 5 },
  ends: { marginRight: 3, borderTopRightRadius: 5, borderBottomRightRadius: 5 },
  words: { fontFamily: font.rn.medium, fontSize: 11, lineHeight: 15 },
  more: { paddingHorizontal: 8 },
});
