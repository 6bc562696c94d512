/*
 * Shows the zodiac signs as a wrapping grid of radio buttons. It keeps no state of its own: the
 * parent passes the chosen sign in, a press hands the new one out, and the mark moves only once
 * the parent passes that sign back.
 */
import { StyleSheet, View } from 'react-native';

import type { Sign } from '@/contract/nichePosts';
import { useStrings } from '@/core/locale/useStrings';
import { SIGNS } from '@/features/cards/niche/signs';
import { useChatColours } from '@/kit/chat/useChatColours';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { useV8Ink } from '../../kit/useV8Ink';
import { V8 } from '../../kit/V8';

/**
 * Unicode keeps the zodiac signs side by side from this code point on, so a glyph is this number
 * plus the sign's place in `SIGNS`: place 1 gives 0x2649, Taurus. `SIGNS` must therefore stay in
 * zodiac order.
 */
const ARIES = 0x2648;
/** Without it phones draw the signs as coloured emoji. */
const AS_TEXT = '\uFE0E';

export function SignGrid({ value, onPick }: { value?: Sign | null; onPick: (sign: Sign) => void }) {
  const { c } = useTheme();
  const { solid, onSolid, tintInk } = useChatColours();
  const { pill } = useV8Ink();
  const { signs } = useStrings().lightKinds.horoscope;
  return (
    <View role="radiogroup" style={styles.grid}>
      {SIGNS.map((sign, at) => {
        // With `value` null or undefined no sign matches, so no cell is checked.
        const on = sign === value;
        return (
          <Press
            key={sign}
            role="radio"
            accessibilityLabel={signs[sign]}
            accessibilityState={{ checked: on }}
            onPress={() => onPick(sign)}
            style={[styles.cell, { backgroundColor: on ? solid : pill }]}
          >
            <ScaledText style={[styles.glyph, { color: on ? onSolid : tintInk }]}>
              {String.fromCodePoint(ARIES + at) + AS_TEXT}
            </ScaledText>
            <ScaledText numberOfLines={1} style={[V8.wtag, { color: on ? onSolid : c.ink }]}>
              {signs[sign]}
            </ScaledText>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * Three cells of 30% leave a tenth of the row for two gaps of 10, so three fit from a width of 200
 * up; `flexGrow` then shares out what is left.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  cell: {
    width: '30%',
    flexGrow: 1,
    paddingVertical: 7,
    alignItems: 'center',
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  glyph: { fontSize: fs.display, lineHeight: lh.display },
});
