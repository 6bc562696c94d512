/*
 * Draws one sign's reading as white text over the theme's gradient, with the sign's icon large and
 * faint in the corner. The full size is for reading, with chips for the details that were given;
 * the compact size serves the drafts. An empty or missing text is replaced by the "nothing today"
 * words, so the card is never blank.
 */
import { StyleSheet, View } from 'react-native';

import type { HoroscopeDetails, Sign } from '@/contract/nichePosts';
import { useStrings } from '@/core/locale/useStrings';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import { ZodiacIcon } from './ZodiacIcon';

interface SignCardProps {
  sign: Sign;
  text?: string | null;
  details?: HoroscopeDetails | null;
  compact?: boolean;
}

/** One sign's reading, on the community's colours. */
export function SignCard({ sign, text, details, compact = false }: SignCardProps) {
  const { c } = useTheme();
  const words = useStrings().lightKinds.horoscope;
  const { colour, number, bestTime } = details ?? {};
  // Number is tested by type and not by truth, because 0 is a valid lucky number and must keep its
  // chip. The others drop out when empty, and `flatMap` removes the gaps so that `chips.length`
  // tells whether the row is needed.
  const chips = [
    colour && words.colour(colour),
    typeof number === 'number' && words.number(number),
    bestTime && words.bestTime(bestTime),
  ].flatMap((chip) => chip || []);
  return (
    <View style={[styles.card, compact && styles.compact]}>
      <Grad colors={c.select} angle={145} />
      <ZodiacIcon sign={sign} size={112} stroke={1.6} color="#FFFFFF" style={styles.sign} />
      <Text style={[typeStyle('itemStrong'), styles.white]}>{words.yourSign(words.signs[sign])}</Text>
      <Text style={[typeStyle('body'), !compact && styles.large, styles.white]}>
        {text || words.nothingToday}
      </Text>
      {chips.length ? (
        <View style={styles.chips}>
          {chips.map((chip) => (
            <View key={chip} style={styles.chip}>
              <Text style={[typeStyle('pill'), styles.white]}>{chip}</Text>
            </View>
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * `compact` and `large` come later in the style arrays, so they win over the base values.
 * `overflow` cuts the gradient and the icon to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { minHeight: 148, padding: 20, gap: 12, borderRadius: radius.hero, overflow: 'hidden' },
  compact: { minHeight: 112, padding: 16, gap: 8 },
  sign: { position: 'absolute', top: 4, right: 4, opacity: 0.16 },
  white: { color: '#FFFFFF' },
  large: { fontSize: 18, lineHeight: 27 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.18)',
    flexShrink: 1,
  },
});
