import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Two rows of a form card side by side, in equal halves. */
export const FormPair = ({ children }: { children?: ReactNode }) => (
  <View style={styles.pair}>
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
  half: { flex: 1, minWidth: 0 },
});
