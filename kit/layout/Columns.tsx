import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Block {
  /** How high it is beside the others. */
  weight: number;
  element: ReactNode;
}

/** Gives each block to the column that is shortest so far, so that the first blocks stay on top. */
export function shareOut<Item extends { weight: number }>(blocks: readonly Item[], count: number): Item[][] {
  const columns = Array.from({ length: count }, () => ({ height: 0, blocks: [] as Item[] }));
  for (const block of blocks) {
    const shortest = columns.reduce((best, column) => (column.height < best.height ? column : best));
    shortest.height += block.weight;
    shortest.blocks.push(block);
  }
  return columns.map((column) => column.blocks);
}

export const Columns = ({ count, blocks }: { count: number; blocks: readonly Block[] }) => (
  <View style={styles.columns}>
    {shareOut(blocks, count).map((column, at) => (
      <View key={at} style={styles.column}>
        {column.map(({ element }) => element)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 16, alignItems: 'flex-start' },
  column: { flex: 1, minWidth: 0, gap: 16 },
});
