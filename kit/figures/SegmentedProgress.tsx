/*
 * Draws progress as a row of equal pieces, with an optional label above and optional names below.
 * Pieces and names sit in two separate rows that use the same gap and split the width evenly. A
 * name therefore stands under its own piece only while there are as many names as steps.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { upTo } from '../states/Skeleton';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { fs, lh } from '../theme/typeSizes';
import { useTheme } from '../theme/useTheme';

interface SegmentedProgressProps {
  steps: number;
  /** How many steps are reached; the last of them is in progress. */
  current: number;
  label?: string;
  height?: number;
  /** The steps' names, under the bar. */
  names?: readonly string[];
  style?: StyleProp<ViewStyle>;
}

/**
 * The outer names line up with the ends of the bar: four names go left, center, center, right. A
 * single name counts as the first and goes left.
 */
const alignOf = (at: number, count: number) => (at === 0 ? 'left' : at === count - 1 ? 'right' : 'center');

/** The steps of a way, one piece for each. */
export function SegmentedProgress({
  steps,
  current,
  label,
  height = 5,
  names,
  style,
}: SegmentedProgressProps) {
  const { c } = useTheme();
  // Names need more air between them. Without names, many steps get a narrower gap to leave width
  // for the pieces: 20 steps have 19 gaps, which take 57 instead of 95.
  const gap = names ? 6 : steps > 14 ? 3 : 5;
  // `current` counts from 1, the positions from 0: at 3, the pieces 0, 1 and 2 are coloured and
  // the name at 2 stands out. At 0 nothing is. Names serve as keys, so they must differ.
  return (
    <View style={[{ gap: 8 }, style]}>
      {label ? <Text style={[styles.words, { color: c.ink2 }]}>{label}</Text> : null}
      <View
        accessible
        role="progressbar"
        aria-label={label}
        aria-valuemin={1}
        aria-valuemax={steps}
        aria-valuenow={current}
        style={{ flexDirection: 'row', gap }}
      >
        {upTo(steps).map((at) => (
          <View
            key={at}
            style={{ flex: 1, height, borderRadius: 3, backgroundColor: at < current ? c.primary : c.track }}
          />
        ))}
      </View>
      {names ? (
        <View style={{ flexDirection: 'row', gap }}>
          {names.map((name, at) => (
            <Text
              key={name}
              numberOfLines={1}
              style={[
                styles.words,
                styles.name,
                { color: c.meta, textAlign: alignOf(at, names.length) },
                at === current - 1 && { color: c.primaryStrong, fontFamily: font.rn.extrabold },
              ]}
            >
              {name}
            </Text>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The least width of 0 lets a long name be cut within its share instead of widening its column and
 * slipping away from its piece.
 */
const styles = StyleSheet.create({
  words: { fontFamily: font.rn.semibold, fontSize: fs.meta, lineHeight: lh.meta, letterSpacing: 0 },
  name: { flex: 1, minWidth: 0 },
});
