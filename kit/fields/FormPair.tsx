import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface FormPairProps {
  /** The fields stand level where a label takes more lines than its neighbour's; for `FormCell`s. */
  level?: boolean;
  children?: ReactNode;
}

/** Two rows of a form card side by side, in equal halves. */
export const FormPair = ({ level = false, children }: FormPairProps) => (
  <View style={[styles.pair, level && styles.level]}>
    {Children.toArray(children)
      .filter(isValidElement)
      .map((row) => (
        <View key={row.key} style={styles.half}>
          {row}
        </View>
      ))}
  </View>
);
FormPair.fieldRow = true;

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  level: { alignItems: 'flex-end' },
  half: { flex: 1, minWidth: 0 },
});
