/*
 * Turns a list of stats into columns whose look is put together from three switches that can be
 * combined: compact, divided and centred. Columns share the width evenly, or in compact form take
 * what their content needs. In each style list a later entry wins over an earlier one, so the
 * order of the switches matters. Labels serve as keys and must differ within a list.
 */
import { StyleSheet, View } from 'react-native';

import { columnInk, type StatItem } from '../cards/statItem';
import { FitText } from '../text/FitText';
import { typeStyle } from '../text/typeScale';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface StatColumnsProps {
  stats: readonly StatItem[];
  compact?: boolean;
  /** Hairlines between the columns. */
  divided?: boolean;
  centred?: boolean;
}

/** A few figures side by side, each over its label. */
export function StatColumns({ stats, compact = false, divided = false, centred = false }: StatColumnsProps) {
  const { c } = useTheme();
  // An inset shadow draws the line without taking up width, as a border would. It lies on the
  // column's left edge, 16 before the figure, and needs the theme's colour, so it cannot sit in
  // the style sheet.
  const line = { paddingLeft: 16, boxShadow: `inset 1px 0 0 ${c.hairline}` };
  return (
    <View style={[styles.row, compact && { gap: 26 }]}>
      {stats.map(({ label, value, tone, after }, at) => {
        // Built beforehand because it goes to one of two places: straight into the column, or into
        // a row with `after` beside it. In that row the centred size is left out and the figure
        // keeps its normal or compact one; elsewhere centred wins over compact.
        const figure = (
          <FitText
            style={[
              styles.value,
              compact && styles.compactValue,
              centred && !after && styles.centredValue,
              { color: columnInk(tone, c) },
            ]}
          >
            {value}
          </FitText>
        );
        // Three divided columns get two lines, before the second and the third. The first and
        // second keep 6 free on the right, so that their text does not touch the next line.
        return (
          <View
            key={label}
            style={[
              compact ? styles.compact : styles.column,
              divided && at > 0 && line,
              divided && at < stats.length - 1 && styles.beforeLine,
              centred && styles.centred,
            ]}
          >
            {after ? (
              <View style={styles.withAfter}>
                {figure}
                {after}
              </View>
            ) : (
              figure
            )}
            <FitText least={0.8} style={[styles.label, centred && styles.centredLabel, { color: c.meta }]}>
              {label}
            </FitText>
          </View>
        );
      })}
    </View>
  );
}

/**
 * `centred` names `paddingLeft` besides `paddingHorizontal` because a single side beats the pair,
 * whatever their order. Without it the 16 of a divided column would stay and push its content off
 * centre.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, minWidth: 0, gap: 1 },
  compact: { flexShrink: 1 },
  beforeLine: { paddingRight: 6 },
  centred: { alignItems: 'center', paddingHorizontal: 4, paddingLeft: 4 },
  withAfter: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: {
    fontFamily: font.rn.display,
    fontSize: 24,
    lineHeight: 28,
    letterSpacing: -0.72,
    fontVariant: ['tabular-nums'],
  },
  compactValue: { fontSize: 20, lineHeight: 24, letterSpacing: -0.6 },
  centredValue: {
    fontFamily: font.rn.extrabold,
    fontSize: fs.hero - 2,
    lineHeight: 34,
    letterSpacing: -0.5,
    textAlign: 'center',
  },
  label: { fontFamily: font.rn.medium, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
  centredLabel: { ...typeStyle('label'), textAlign: 'center' },
});
