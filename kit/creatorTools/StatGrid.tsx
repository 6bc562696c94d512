import { StyleSheet, View } from 'react-native';

import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import type { Palette } from '../theme/palette';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';
import { useSmallWindow } from './useSmallWindow';

export interface StatCell {
  value: string;
  label: string;
  tone?: keyof typeof inks;
}

const inks = {
  red: (c: Palette) => c.red.ink,
  green: (c: Palette) => c.mint.ink,
  gold: (c: Palette) => c.gold.ink,
  accent: (c: Palette) => c.primary,
};

export interface StatGridProps {
  /** The first is the widest. */
  stats: readonly StatCell[];
  /** A sentence under the figures. */
  line?: string | null;
}

/** A row of figures. */
export function StatGrid({ stats, line }: StatGridProps) {
  const { c } = useTheme();
  const { tiny } = useSmallWindow();
  return (
    <>
      <View style={styles.row}>
        {stats.map(({ value, label, tone }, at) => (
          <View key={`${at}-${label}`} style={{ flex: at ? 1 : 1.5, minWidth: 0 }}>
            <FitText style={[styles.value, { color: tone ? inks[tone](c) : c.ink }]}>{value}</FitText>
            <Text numberOfLines={1} style={[styles.label, tiny && styles.tiny, { color: c.meta }]}>
              {label}
            </Text>
          </View>
        ))}
      </View>
      {line ? (
        <Text numberOfLines={2} style={[styles.label, styles.line, { color: c.meta }]}>
          {line}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 6, padding: 18 },
  value: {
    fontFamily: font.rn.display,
    fontSize: fs.stat,
    lineHeight: lh.stat,
    letterSpacing: -0.03 * fs.stat,
    fontVariant: ['tabular-nums'],
  },
  label: { ...typeStyle('rowMeta'), fontSize: fs.rowMeta, lineHeight: lh.rowMeta },
  tiny: { fontSize: 12.5, lineHeight: 17 },
  // A browser shows a third line in the padding of a text that is cut after two.
  line: { marginHorizontal: 18, marginBottom: 16 },
});
