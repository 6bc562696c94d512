import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { InCardContext } from '@/kit/contexts';
import { Line } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Keeps the place of the day's summary, which comes after the first paint and covers it. */
export function DaySlot({ children }: { children?: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={[styles.slot, { backgroundColor: c.sheet }]}>
      <View aria-hidden style={styles.line}>
        <InCardContext value>
          <Line width={148} height={12} />
        </InCardContext>
        {/* Grows with the reader's text size, as the summary does. */}
        <Text style={typeStyle('row')}>{'\u00A0'}</Text>
      </View>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { borderRadius: 16, paddingHorizontal: 12, paddingVertical: 20, marginBottom: 16 },
  line: { flexDirection: 'row', alignItems: 'center' },
});
