import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/kit/text/Text';

/** A row of a form card whose words are never cut, with its control at the end. */
export const SettingRow = ({
  title,
  meta,
  children,
}: {
  title: string;
  meta: string;
  children?: ReactNode;
}) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <Text variant="rowTitle">{title}</Text>
      <Text variant="rowSub" tone="meta">
        {meta}
      </Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
});
