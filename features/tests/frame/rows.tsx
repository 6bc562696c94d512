import { StyleSheet, View } from 'react-native';

import type { SubjectScore, Test } from '@/contract/tests';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { soonLabel } from './testLabels';

/** When a test can be taken. */
export function useStateLine({ state, closesAt, opensAt }: Test) {
  const locale = useLocale();
  const words = useStrings().tests;
  if (state === 'open' && closesAt) return words.openTill(soonLabel(closesAt, locale));
  return state === 'upcoming' && opensAt ? words.opensOn(soonLabel(opensAt, locale)) : words.states[state];
}

const shareOf = ({ correct, total }: SubjectScore) => (total > 0 ? Math.round((correct / total) * 100) : 0);

const FILLS = { mint: '#1FA36B', gold: '#E3A008', red: '#DC2626' } as const;
const toneOf = (share: number) => (share >= 70 ? 'mint' : share >= 50 ? 'gold' : 'red');

/** What went well comes first. */
export function SubjectBars({ subjects }: { subjects: readonly SubjectScore[] }) {
  const { c } = useTheme();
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

const styles = StyleSheet.create({
  bars: { gap: 14 },
  bar: { gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  subject: { flex: 1, minWidth: 0 },
  track: { height: 7, borderRadius: 4, overflow: 'hidden' },
  fill: { height: 7, borderRadius: 4 },
});
