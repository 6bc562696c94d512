/*
 * Draws one answer as a line of text above a progress bar, with the answer on the left and its
 * count on the right.
 */
import { StyleSheet, View } from 'react-native';

import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';

interface AnswerBarProps {
  label: string;
  count: string;
  /** From 0 to 1. */
  share: number;
}

/** How many chose one answer. */
export const AnswerBar = ({ label, count, share }: AnswerBarProps) => (
  <View style={{ gap: 8 }}>
    <View style={styles.line}>
      <Text variant="body" weight="bold" numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <Text variant="body" weight="bold">
        {count}
      </Text>
    </View>
    <ProgressBar value={share} accessibilityLabel={label} />
  </View>
);

/**
 * The label takes the free width and may shrink below its text, so a long answer is cut and the
 * count stays whole.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  label: { flex: 1, minWidth: 0 },
});
