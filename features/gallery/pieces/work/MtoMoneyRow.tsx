/*
 * Draws a row with a money arrow, a title and an optional second line; the arrow points in unless
 * the caller says otherwise.
 */
import { StyleSheet, View } from 'react-native';

import { MoneyArrow } from '@/kit/creatorTools/MoneyArrow';
import { Text } from '@/kit/text/Text';

interface MtoMoneyRowProps {
  title: string;
  meta?: string | null;
  dir?: 'in' | 'out';
}

export const MtoMoneyRow = ({ title, meta, dir = 'in' }: MtoMoneyRowProps) => (
  <View style={styles.row}>
    <MoneyArrow dir={dir} />
    <View style={styles.words}>
      <Text variant="rowTitle">{title}</Text>
      {meta ? <Text variant="m">{meta}</Text> : null}
    </View>
  </View>
);

/**
 * The zero minimum width lets long words wrap beside the arrow instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
