/*
 * Lays out one line under a post: the reaction pills it is handed come first, then a comment
 * button, and a flexible gap pushes the extra content and the share button to the far end. It
 * keeps no state of its own, and presses go straight to the callbacks in its props. Which buttons
 * appear depends on those props alone.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { compactCount } from '@/core/format/compactCount';
import { useStrings } from '@/core/locale/useStrings';
import { V8 } from '@/features/cards/kit/V8';
import { useV8Ink } from '@/features/cards/kit/useV8Ink';
import { V8Icon } from '@/kit/chat/V8Icon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';

export interface ChannelRowProps {
  pills: ReactNode;
  commentCount?: number;
  /**
   * Off unless set, so a caller that leaves it out gets no comment button, even with a count and a
   * handler.
   */
  commentsEnabled?: boolean;
  /**
   * When missing, the comment button stays visible but disabled, so its count can still be read; a
   * missing `onShare` removes its button altogether.
   */
  onComments?: () => void;
  onShare?: () => void;
  extra?: ReactNode;
}

/** Under a channel's post: reactions, comments and sharing. */
export function ChannelRow(props: ChannelRowProps) {
  const { pills, commentCount = 0, commentsEnabled = false, onComments, onShare, extra } = props;
  const { postLines, home } = useStrings();
  const ink = useV8Ink();
  return (
    <View style={styles.row}>
      {pills}
      {commentsEnabled ? (
        <Press
          role="button"
          accessibilityLabel={postLines.comment(commentCount)}
          hitSlop={6}
          disabled={!onComments}
          onPress={onComments}
          style={styles.control}
        >
          <V8Icon name="comment" size={16} color={ink.time} />
          <ScaledText style={[V8.react, { color: ink.count }]}>{compactCount(commentCount)}</ScaledText>
        </Press>
      ) : null}
      <View style={styles.room} />
      {extra}
      {onShare ? (
        <Press
          role="button"
          accessibilityLabel={home.share}
          hitSlop={6}
          onPress={onShare}
          style={styles.control}
        >
          <V8Icon name="shareArrow" size={20} color={ink.time} />
        </Press>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  control: { flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 28, paddingHorizontal: 6 },
  room: { flex: 1 },
});
