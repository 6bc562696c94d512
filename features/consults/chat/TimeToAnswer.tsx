/*
 * Counts down the time a request has left, as a bar and as a clock beneath it, from the chat as
 * last read plus the seconds since then.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { clock } from '../consultTimes';
import type { ChatViewProps } from './ChatViewProps';
import { ANSWER_SECONDS, waitLeft } from './meter';
import { useSinceRead } from './useSinceRead';

/** How long a request still waits before it lapses. */
export function TimeToAnswer({ chat, readAt }: Pick<ChatViewProps, 'chat' | 'readAt'>) {
  const { c } = useTheme();
  const left = waitLeft(chat, useSinceRead(readAt));
  const words = useStrings().convConsult.chat;
  // Null means there is no wait to show. Zero is not caught here and gives an empty bar with the
  // clock at zero.
  if (left === null) return null;
  // One string serves both the visible line and the bar's accessibility label, so the two cannot
  // drift apart.
  const timeLeft = words.waitingLeft(clock(left));
  return (
    <View style={styles.time}>
      <ProgressBar value={left / ANSWER_SECONDS} accessibilityLabel={timeLeft} />
      <Text style={[typeStyle('meta'), styles.line, { color: c.ink2 }]}>{timeLeft}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  time: { alignSelf: 'stretch', maxWidth: 320, width: '100%', marginHorizontal: 'auto', gap: 8 },
  line: { textAlign: 'center', fontVariant: ['tabular-nums'] },
});
