import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { isArchivedPost } from '../postingRules';
import { ScaledText } from '@/kit/text/ScaledText';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import type { Strings } from '@/strings/Strings';

import type { BubbleKind } from '../author/ChatAuthor';
import { ChatTime, roomFor } from './ChatTime';
import { clockOf } from './clockOf';

const timeOf = ({ publishedAt, createdAt }: GroupMessage) => publishedAt ?? createdAt;

const marksOf = ({ archiveAt, editedAt }: GroupMessage, { postLines }: Strings) =>
  [isArchivedPost(archiveAt) && postLines.archivedMark, editedAt && postLines.edited].filter(
    Boolean,
  ) as string[];

/**
 * Blanks at the end of a post's words, as wide as the foot that lies over them: the last line leaves it room, or
 * the foot gets a line of its own, and nothing has to be measured.
 */
export const footRoom = (post: GroupMessage, kind: BubbleKind, strings: Strings) =>
  roomFor([...marksOf(post, strings), clockOf(timeOf(post))].join(' '), kind);

interface ChatFootProps {
  post: GroupMessage;
  kind: BubbleKind;
  extra?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The small print of a post: what became of it, and when it was written. */
export function ChatFoot({ post, kind, extra, style }: ChatFootProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const ink = kind === 'theirs' ? c.meta : 'rgba(255,255,255,0.78)';
  const marks = marksOf(post, strings).map((mark) => (
    <ScaledText key={mark} numberOfLines={1} style={[styles.mark, { color: ink }]}>
      {mark}
    </ScaledText>
  ));
  return (
    <ChatTime
      iso={timeOf(post)}
      kind={kind}
      sent={!post.sending}
      extra={
        <>
          {extra}
          {marks}
        </>
      }
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  mark: { fontFamily: font.rn.medium, fontSize: fs.chatTime, lineHeight: lh.chatTime },
});
