import { StyleSheet, View } from 'react-native';

import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import type { Pair, Palette } from '@/kit/theme/palette';
import { radius } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';

import type { WordTone } from './useOrderWord';

const LOOKS = {
  accent: (c) => ({ ink: c.primaryStrong, tint: c.primarySoft }),
  gold: (c) => c.gold,
  grey: (c) => ({ ink: c.meta, tint: c.inset }),
  green: (c) => c.mint,
  red: ({ mode }) => ({
    ink: CHAT.urgent[mode],
    tint: mode === 'dark' ? 'rgba(240,96,96,0.18)' : '#FDE8E8',
  }),
} satisfies Record<WordTone, (c: Palette) => Pair>;

interface StatusWordProps {
  text: string;
  tone: WordTone;
  onPress?: () => void;
  /** Without its pill. */
  plain?: boolean;
}

export function StatusWord({ text, tone, onPress, plain = false }: StatusWordProps) {
  const { ink, tint } = LOOKS[tone](useTheme().c);
  const frame = plain ? null : [styles.pill, { backgroundColor: tint }];
  const word = (
    <Text
      numberOfLines={plain ? 2 : 1}
      weight={plain ? undefined : 'bold'}
      style={[plain ? typeStyle('meta') : styles.word, { color: ink }]}
    >
      {text}
    </Text>
  );
  if (!onPress) return <View style={frame}>{word}</View>;
  return (
    <Press role="button" aria-label={text} hitSlop={10} onPress={onPress} style={frame}>
      {word}
    </Press>
  );
}

const styles = StyleSheet.create({
  pill: { flexShrink: 0, paddingHorizontal: 9, paddingVertical: 4, borderRadius: radius.pill },
  word: { fontSize: 12, lineHeight: 16 },
});
