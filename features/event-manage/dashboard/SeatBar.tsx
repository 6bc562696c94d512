/*
 * Draws how full an event is, as a bar with one coloured stretch for each ticket tier. Tiers are
 * first turned into segments, which the bar and the legend both read, so their colours agree. The
 * total in words and for screen readers comes from taken, while the widths come from each tier's
 * sold.
 */
import { StyleSheet, View } from 'react-native';

import type { TicketTier } from '@/contract/event';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { TOOL } from '@/kit/creatorTools/toolColours';
import { Text } from '@/kit/text/Text';
import { mix } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

interface SeatBarProps {
  /**
   * May be empty; the bar then shows taken as a single stretch.
   */
  tiers: readonly Pick<TicketTier, 'id' | 'name' | 'sold'>[];
  /**
   * The seat limit, which is the full width of the bar.
   */
  seats: number;
  taken: number;
}

export function SeatBar({ tiers, seats, taken }: SeatBarProps) {
  const { c } = useTheme();
  const words = useStrings().events.manage;
  // Five colours, taken in turn by position. The sixth tier, at index 5, starts again with the
  // first one since 5 % 5 is 0.
  const colours = [c.primary, mix(c.primary, c.sheet, 0.55), TOOL.purple, TOOL.gold, TOOL.teal];
  const segments = (tiers.length > 0 ? tiers : [{ id: 'all', name: '', sold: taken }]).map(
    ({ id, name, sold }, at) => ({
      key: id,
      name,
      sold,
      backgroundColor: colours[at % colours.length],
    }),
  );
  // With 50 seats, a tier that sold 20 takes 40% of the track. Math.max keeps a limit of 0 from
  // dividing by zero, and Math.min holds one tier to the full width. A tier with no sales gets no
  // stretch but still appears in the legend.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text variant="rowTitle">{words.seatsTitle}</Text>
        <Text variant="m">{words.seatsTaken(taken, seats)}</Text>
      </View>
      <View
        role="progressbar"
        aria-label={words.booked(taken, seats)}
        aria-valuemin={0}
        aria-valuemax={seats}
        aria-valuenow={taken}
        style={[styles.track, { backgroundColor: c.inset }]}
      >
        {segments.map(({ key, sold, backgroundColor }) =>
          sold > 0 ? (
            <View
              key={key}
              style={{ backgroundColor, width: `${Math.min(100, (sold / Math.max(seats, 1)) * 100)}%` }}
            />
          ) : null,
        )}
      </View>
      {tiers.length > 1 ? (
        <View style={styles.legend}>
          {segments.map(({ key, name, sold, backgroundColor }) => (
            <View key={key} style={styles.entry}>
              <View style={[styles.square, { backgroundColor }]} />
              <Text variant="m">{`${name} ${sold}`}</Text>
            </View>
          ))}
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  track: { flexDirection: 'row', height: 10, borderRadius: 5, overflow: 'hidden' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 4 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  square: { width: 10, height: 10, borderRadius: 3 },
});
