/*
 * Draws a one-line pill whose background and text colours depend on its tone. `useTone` returns a
 * pair for that tone, and `LTag` uses the first colour as the fill and the second as the ink. Blue
 * follows the theme's primary colours in both modes; the other tones have one pair for light mode
 * and another for dark.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../text/Text';
import { typeStyle } from '../../../text/typeScale';
import { radius } from '../../../theme/sizes';
import { useTheme } from '../../../theme/useTheme';

/**
 * Gold and red share this pair in dark mode, so the two look the same there.
 */
const warm = ['rgba(217,64,15,0.20)', '#FF9A73'] as const;
const light = {
  gold: ['#FFF0E1', '#C2410C'],
  green: ['#E1F4EC', '#0B7A5C'],
  grey: ['#EEF0F5', '#5F6779'],
  red: ['#FDE7E0', '#C2410C'],
} as const;

interface LTagProps {
  label: string;
  tone?: 'blue' | keyof typeof light;
  big?: boolean;
}

function useTone(tone: NonNullable<LTagProps['tone']>) {
  const { c, isDark } = useTheme();
  if (tone === 'blue') return [c.primarySoft, c.primaryStrong];
  // With blue already returned, `tone` can only be a key of `light`, which is what allows this
  // lookup.
  if (!isDark) return light[tone];
  return { gold: warm, red: warm, green: ['rgba(76,194,154,0.16)', '#4CC29A'], grey: [c.inset, c.meta] }[
    tone
  ];
}

/** How something stands, in a word or two. */
export function LTag({ label, tone = 'blue', big = false }: LTagProps) {
  const [fill, ink] = useTone(tone);
  return (
    <View style={[styles.tag, big && styles.big, { backgroundColor: fill }]}>
      <Text numberOfLines={1} style={[big ? styles.bigText : styles.text, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    flexShrink: 0,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: radius.tag,
    borderCurve: 'continuous',
  },
  big: { paddingHorizontal: 11, paddingVertical: 6, borderRadius: 10 },
  text: { ...typeStyle('badge'), fontSize: 12, lineHeight: 16 },
  bigText: typeStyle('pill'),
});
