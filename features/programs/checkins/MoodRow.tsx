/*
 * Draws the entries of MOOD_FACES as a row of radio buttons and marks the one that fits `value`.
 * The row keeps no choice itself: a press hands a number to `onChange`, and the mark moves once
 * the parent passes that number back as `value`. Without `onChange` each face is disabled, so the
 * same row also serves to show a mood that was given earlier.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Grad } from '@/kit/pictures/Grad';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { MOOD_FACES } from './metrics';

interface MoodRowProps {
  /** 1 to 5. */
  value?: number;
  /** Without it the row only shows. */
  onChange?: (mood: number) => void;
}

/** Five faces, of which one says how it was. */
export function MoodRow({ value, onChange }: MoodRowProps) {
  const { c } = useTheme();
  const { moods } = useStrings().programs;
  return (
    <View role="radiogroup" style={styles.row}>
      {MOOD_FACES.map((face, at) => {
        // Faces count from 0 and moods from 1: a `value` of 4 marks the face at index 3, and no
        // `value` marks none.
        const on = value === at + 1;
        // A theme may name 'none' as its shadow; that becomes undefined here, so the style sets no
        // shadow at all.
        const boxShadow = on && c.shadow.select !== 'none' ? c.shadow.select : undefined;
        return (
          <Press
            key={face}
            {...instantPress}
            role="radio"
            aria-label={moods[at]}
            accessibilityState={{ checked: on, selected: on, disabled: !onChange }}
            disabled={!onChange}
            onPress={() => onChange?.(at + 1)}
            style={[styles.face, { boxShadow, backgroundColor: c.sheet }]}
          >
            {on ? <Grad colors={c.select} radius={radius.md} /> : null}
            <Text style={styles.glyph}>{face}</Text>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  face: { flex: 1, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  glyph: { fontSize: 24, lineHeight: 30 },
});
