/*
 * Draws how far a challenge has come, as a row of small coloured pieces or, when it is long, as
 * one progress bar. Both forms count either the reader's own days or, with run set, the days that
 * have passed for everybody.
 */
import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { rgba } from '@/kit/theme/colour';
import { useTheme } from '@/kit/theme/useTheme';

interface ChallengeStripProps {
  challenge: Challenge;
  /** Fills the days that have gone by, instead of the reader's own. */
  run?: boolean;
}

const MOST_PIECES = 31;

/** A piece for each day; a long challenge gets one bar. */
export function ChallengeStrip({ challenge, run = false }: ChallengeStripProps) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  const { today, days, me } = challenge;
  // With run set, today itself is not filled yet: on day 5, days 1 to 4 are. Without it, a day
  // counts only if completedDays lists it, so gaps stay visible.
  const isFilled = (day: number) => (run ? day < today : me.completedDays.includes(day));
  if (days > MOST_PIECES) {
    // Day 10 of a 40-day run gives 9 / 40. The floor at 0 keeps the bar from a negative value when
    // today is below 1.
    const filled = run ? Math.max(0, today - 1) : me.completedDays.length;
    return <ProgressBar value={Math.min(1, filled / days)} accessibilityLabel={words.dayN(today)} />;
  }
  return (
    <View role="list" style={[styles.row, { gap: days > 21 ? 3 : 6 }]}>
      {Array.from({ length: days }, (_, at) => {
        const day = at + 1;
        // The order of the tests matters: a day that is done is shown as done even when it is
        // today, and only a past day that isn't filled ends up as missed.
        const [label, color] = isFilled(day)
          ? [words.dotDone(day), c.primary]
          : day === today
            ? [words.dotToday(day), rgba(c.primary, 0.4)]
            : day < today
              ? [words.dotMissed(day), c.track]
              : [words.dayN(day), c.inset];
        return (
          <View
            key={day}
            accessible
            role="listitem"
            aria-label={label}
            style={[styles.piece, { backgroundColor: color }]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  piece: { flex: 1, height: 6, borderRadius: 3 },
});
