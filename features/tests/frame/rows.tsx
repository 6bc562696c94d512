/*
 * Small building blocks for the pages of tests: the state of a test as a line or a pill, its kind,
 * rows of marks, numbered question cells and bars per subject. They keep no state of their own;
 * colours come mostly from the theme and words from the strings. `StatePill` gets its text from
 * `useStateLine`, and `SubjectBars` turns scores into percentages that set order, width and colour
 * alike.
 */
import { StyleSheet, View } from 'react-native';

import type { SubjectScore, Test } from '@/contract/tests';
import { useDay } from '@/core/clock/useTimely';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { KindTag } from '@/kit/figures/KindTag';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { IoMark } from '@/kit/marks/IoMark';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { soonLabel } from './testLabels';

/** When a test can be taken. */
export function useStateLine({ state, closesAt, opensAt }: Test) {
  const locale = useLocale();
  const words = useStrings().tests;
  const now = useDay();
  // A date is named only when it is there: an open test without `closesAt`, or an upcoming one
  // without `opensAt`, falls through to the plain word for its state.
  if (state === 'open' && closesAt) return words.openTill(soonLabel(closesAt, locale, now));
  return state === 'upcoming' && opensAt ? words.opensOn(soonLabel(opensAt, locale, now)) : words[state];
}

/** Whether it can be taken, and till when. */
export function StatePill({ test }: { test: Test }) {
  const { c } = useTheme();
  const line = useStateLine(test);
  // Only an open test gets the mint look; every other state shares one muted pair with the same
  // two keys, `tint` and `ink`.
  const look = test.state === 'open' ? c.mint : { tint: c.inset, ink: c.meta };
  return (
    <View style={[styles.pill, { backgroundColor: look.tint }]}>
      <KitIcon name="clock" size={13} color={look.ink} />
      <Text numberOfLines={1} style={[typeStyle('pill'), styles.pillWords, { color: look.ink }]}>
        {line}
      </Text>
    </View>
  );
}

export function TestKindTag({ daily }: { daily: boolean }) {
  const { kinds } = useStrings().tests;
  // The tag keeps to the top of what it stands in: in a view of its own it is centred beside its neighbours.
  return (
    <View>
      <KindTag kind="test" label={daily ? kinds.daily_quiz : kinds.series} />
    </View>
  );
}

/**
 * `amount` is shown as given, so any sign or unit has to be in the text already. `dir` sets the
 * mark and the colour: mint for 'in', plain ink for 'out'.
 */
interface MarkRowProps {
  dir: 'in' | 'out';
  icon: KitIconName;
  title: string;
  amount: string;
}

/** Marks that came in, or went. */
export function MarkRow({ dir, icon, title, amount }: MarkRowProps) {
  const { c } = useTheme();
  return (
    <Row
      leading={<IoMark dir={dir} icon={icon} />}
      title={title}
      right={
        <Text numberOfLines={1} style={[typeStyle('value'), { color: dir === 'in' ? c.mint.ink : c.ink }]}>
          {amount}
        </Text>
      }
    />
  );
}

/**
 * `onPress` isn't told which number was pressed, so all cells do the same thing. The numbers serve
 * as keys and must not repeat.
 */
interface QuestionCellsProps {
  numbers: readonly number[];
  isOn: (number: number) => boolean;
  onPress: () => void;
}

/** A few questions by their numbers. */
export function QuestionCells({ numbers, isOn, onPress }: QuestionCellsProps) {
  const { c } = useTheme();
  return (
    <View style={styles.cells}>
      {numbers.map((number) => {
        // Asked once per cell, since the answer drives the shadow, the gradient and the white
        // digits, which must agree to stay readable.
        const on = isOn(number);
        return (
          <Press
            key={number}
            role="button"
            aria-label={String(number)}
            onPress={onPress}
            style={[styles.cell, { backgroundColor: c.inset, boxShadow: on ? c.shadow.select : 'none' }]}
          >
            {on ? <Grad colors={c.select} radius={12} /> : null}
            <Text style={[typeStyle('row'), { color: on ? '#FFFFFF' : c.ink }]}>{number}</Text>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * A whole percentage, such as 7 of 9 giving 78. A subject without questions counts as 0, which
 * avoids dividing by zero and a width of 'NaN%'.
 */
const shareOf = ({ correct, total }: SubjectScore) => (total > 0 ? Math.round((correct / total) * 100) : 0);

/**
 * Solid colours for the bars, the same in every theme; the percentage beside a bar uses the
 * theme's ink of the same tone. The keys must match what `toneOf` returns.
 */
const FILLS = { mint: '#1FA36B', gold: '#E3A008', red: '#DC2626' } as const;
/**
 * Both limits belong to the better tone: 70 is mint and 69 gold, 50 is gold and 49 red. It gets
 * the rounded share, so 69.5 already counts as 70.
 */
const toneOf = (share: number) => (share >= 70 ? 'mint' : share >= 50 ? 'gold' : 'red');

/** What went well comes first. */
export function SubjectBars({ subjects }: { subjects: readonly SubjectScore[] }) {
  const { c } = useTheme();
  // Shares are worked out before sorting, so the order follows the rounded numbers on screen.
  // Equal shares keep the order they came in, and the given array isn't changed. The subject is
  // the key below, so each may occur only once.
  const shown = subjects
    .map((score) => ({ subject: score.subject, share: shareOf(score) }))
    .toSorted((a, b) => b.share - a.share);
  return (
    <View style={styles.bars}>
      {shown.map(({ subject, share }) => (
        <View key={subject} style={styles.bar}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[typeStyle('row'), styles.subject, { color: c.ink }]}>
              {subject}
            </Text>
            <Text style={[typeStyle('chip'), { color: c[toneOf(share)].ink }]}>{share}%</Text>
          </View>
          <View style={[styles.track, { backgroundColor: c.track }]}>
            <View style={[styles.fill, { width: `${share}%`, backgroundColor: FILLS[toneOf(share)] }]} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * `track` hides its overflow so that the fill stays within the rounded ends. Cells share the row
 * evenly but stop at 64 wide, so a few of them don't stretch across the page.
 */
const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '75%',
    height: 26,
    gap: 5,
    paddingHorizontal: 9,
    borderRadius: 8,
  },
  pillWords: { flexShrink: 1 },
  cells: { flexDirection: 'row', gap: 8 },
  cell: {
    flex: 1,
    maxWidth: 64,
    height: 44,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bars: { gap: 14 },
  bar: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  subject: { flex: 1, minWidth: 0 },
  track: { height: 7, borderRadius: 4, overflow: 'hidden' },
  fill: { height: 7, borderRadius: 4 },
});
