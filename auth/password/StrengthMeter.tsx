/*
 * Turns the score from passwordStrength into a word, a colour and up to four filled segments, and
 * gives the same score to screen readers.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { passwordStrength } from './passwordRules';

/** How hard a password is to guess. */
export function StrengthMeter({ password, phone }: { password: string; phone?: string }) {
  const { c } = useTheme();
  const { weak, okay, strong } = useStrings().account;
  const score = passwordStrength(password, phone);
  // The score is the index, so this needs one entry for each score from 0 to 4, in order. Scores 3
  // and 4 share word and colour; only the fourth segment tells them apart.
  const [word, tone] = (
    [
      [' ', c.red],
      [weak, c.red],
      [okay, c.gold],
      [strong, c.mint],
      [strong, c.mint],
    ] as const
  )[score];
  // A score of 2 fills segments 1 and 2 in gold and leaves the other two in the track colour.
  return (
    <View role="progressbar" aria-label={word} aria-valuemin={0} aria-valuemax={4} aria-valuenow={score}>
      <View style={styles.row}>
        {[1, 2, 3, 4].map((segment) => (
          <View
            key={segment}
            style={[styles.segment, { backgroundColor: segment <= score ? tone.ink : c.track }]}
          />
        ))}
        <Text style={[typeStyle('pill'), styles.word, { color: tone.ink }]}>{word}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  segment: { flex: 1, height: 4, borderRadius: 2 },
  word: { minWidth: 52, textAlign: 'right' },
});
