/*
 * Draws the clock time of a post and, on one's own, one tick until it is sent and two after. The
 * row takes its place from the caller's style, so the same foot can lie behind words, on a picture
 * or on a line of its own. Text can't flow round a foot laid over it, so roomFor makes
 * non-breaking blanks to end the words with: "1:07 pm" has 7 characters, 7 × 1.6 rounds up to 12,
 * and with 9 for the ticks that makes 21, or 15 on other bubbles.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';

import type { BubbleKind } from '../author/ChatAuthor';
import { clockOf } from './clockOf';
import { useChatLook } from '@/kit/chat/useChatLook';

/** Blanks as wide as these words of a foot, with the ticks of one's own bubble. */
export const roomFor = (words: string, kind: BubbleKind) =>
  ` ${'\u00A0'.repeat(Math.ceil(words.length * 1.6) + (kind === 'mine' ? 9 : 3))}`;

interface ChatTimeProps {
  iso: string;
  kind: BubbleKind;
  sent: boolean;
  /** Before the time. */
  extra?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** When a post was written and, on one's own, whether it has arrived. */
export function ChatTime({ iso, kind, sent, extra, style }: ChatTimeProps) {
  const look = useChatLook();
  const { gammaChat } = useStrings();
  // Grey suits only the plain bubbles of others. ChatPostBody passes 'creator' for their time on a
  // picture, which brings the white ink needed there.
  const ink = kind === 'theirs' ? (look.dark ? look.time : '#8A91A3') : 'rgba(255,255,255,0.8)';
  return (
    <View style={[styles.line, style]}>
      {extra}
      <ScaledText
        numberOfLines={1}
        style={[styles.time, kind === 'creator' && styles.creator, { color: ink }]}
      >
        {clockOf(iso)}
      </ScaledText>
      {kind === 'mine' ? (
        <ScaledText
          role={sent ? 'img' : undefined}
          accessibilityLabel={sent ? gammaChat.sent : undefined}
          style={[styles.time, styles.ticks, { color: ink }]}
        >
          {sent ? '✓✓' : '✓'}
        </ScaledText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  time: { fontFamily: font.rn.medium, fontSize: fs.chatTime, lineHeight: lh.chatTime },
  creator: { fontFamily: font.rn.semibold },
  ticks: { letterSpacing: -3, paddingRight: 3 },
});
