/*
 * Gives each child an equal share of the row; an empty child still keeps its place, and a lone
 * child must come in an array.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Pictures that share a card's width. */
export const PhotoRow = ({ children }: { children: ReactNode[] }) => (
  <View style={styles.row}>
    {children.map((photo, at) => (
      <View key={at} style={styles.photo}>
        {photo}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 }, photo: { flex: 1 } });
