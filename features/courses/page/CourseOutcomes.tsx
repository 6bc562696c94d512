/*
 * Lists what a learner gets out of a course as ticked lines, in one column or two, and draws
 * nothing when there are none.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

interface CourseOutcomesProps {
  outcomes: string[];
  /** Two columns read across. */
  columns?: 1 | 2;
  title?: boolean;
}

export function CourseOutcomes({ outcomes, columns = 1, title = true }: CourseOutcomesProps) {
  const { c } = useTheme();
  const { nicheB } = useStrings();
  if (outcomes.length === 0) return null;
  // Each column goes through the whole list and keeps the outcomes whose index leaves its number
  // as remainder. Five outcomes in two columns put 0, 2 and 4 on the left and 1 and 3 on the
  // right; with one column the remainder is always 0, so all stay together. The index in the key
  // keeps two outcomes with the same text apart.
  return (
    <Card>
      {title ? (
        <Text role="heading" variant="t17">
          {nicheB.course.whatYoullLearn}
        </Text>
      ) : null}
      <View style={styles.columns}>
        {[0, 1].slice(0, columns).map((column) => (
          <View key={column} style={styles.column}>
            {outcomes.map((outcome, at) =>
              at % columns === column ? (
                <View key={`${at} ${outcome}`} style={styles.line}>
                  <KitIcon name="check" size="s" color={c.primary} style={styles.tick} />
                  <Text variant="body" style={styles.words}>
                    {outcome}
                  </Text>
                </View>
              ) : null,
            )}
          </View>
        ))}
      </View>
    </Card>
  );
}

/**
 * `flex: 1` on the words makes long outcomes wrap beside the tick rather than under it.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 18 },
  column: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', gap: 10 },
  tick: { marginTop: 2 },
  words: { flex: 1 },
});
