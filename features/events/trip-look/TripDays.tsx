import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { rgba } from '@/kit/theme/colour';
import { gap } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { readDayLine } from './itinerary';

function Marker({ label, isToday }: { label: string; isToday: boolean }) {
  const { c, isDark } = useTheme();
  const lit = { backgroundColor: c.primary, boxShadow: `0 0 0 4px ${rgba(c.primary, isDark ? 0.28 : 0.16)}` };
  return (
    <View style={[styles.marker, isToday ? lit : { backgroundColor: c.inset }]}>
      {isToday ? <Grad colors={c.select} angle={149} radius={12} /> : null}
      <Text variant="caption" weight="extrabold" style={{ color: isToday ? '#FFFFFF' : c.ink3 }}>
        {label}
      </Text>
    </View>
  );
}

interface TripDaysProps {
  lines: readonly string[];
  /** The place of the line that is marked. */
  today?: number;
  bare?: boolean;
}

export function TripDays({ lines, today = -1, bare = false }: TripDaysProps) {
  const { c } = useTheme();
  const { trip } = useStrings().lightKinds;
  if (lines.length === 0) return null;
  const rows = lines.map(readDayLine).map(({ label, title, meta }, at) => (
    <View key={`${at} ${label}`} style={styles.row}>
      <View style={styles.rail}>
        <Marker label={label} isToday={at === today} />
        {at < lines.length - 1 ? <View style={[styles.rule, { backgroundColor: c.hairline }]} /> : null}
      </View>
      <View style={styles.words}>
        <Text>{title}</Text>
        {meta ? <Text variant="m">{meta}</Text> : null}
      </View>
    </View>
  ));
  if (bare) return <View style={styles.bare}>{rows}</View>;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={trip.dayByDay} />
      <View style={[styles.card, { backgroundColor: c.sheet }]}>{rows}</View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, paddingHorizontal: 16, paddingTop: 16 },
  bare: { marginTop: 12 },
  row: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center' },
  marker: {
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 6,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  rule: { flex: 1, width: 2, marginVertical: 4 },
  words: { flex: 1, minWidth: 0, paddingBottom: 16 },
});
