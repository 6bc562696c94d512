/*
 * Sets a one-line label at the left and its children at the far end of the same line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { asStackLabel } from '../page/stackLabels';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

/** A small label above a block, with room for a small action. */
export function MicRow({ text, children }: { text: string; children?: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={styles.row}>
      <Text numberOfLines={1} style={[typeStyle('micro'), styles.label, { color: c.ink3 }]}>
        {text}
      </Text>
      {children}
    </View>
  );
}
// Runs once as the module loads, outside rendering.
asStackLabel(MicRow);

/**
 * Only the label may shrink, so a long text is cut off before it pushes the action out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 18,
    marginBottom: 12,
    paddingHorizontal: 2,
  },
  label: { flexShrink: 1 },
});
