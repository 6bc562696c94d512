import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/** Tiles of one width, so many in a row; a short last row keeps its empty places. */
export function EvenRows({ columns, children }: { columns: number; children: ReactElement[] }) {
  const times = (length: number) => Array.from({ length }, (_, at) => at);
  return times(Math.ceil(children.length / columns)).map((row) => (
    <View key={row} style={styles.row}>
      {times(columns).map((column) => (
        <View key={column} style={styles.cell}>
          {children[row * columns + column]}
        </View>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  cell: { flex: 1, minWidth: 0 },
});
