import { StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useCreatorPhoto } from '@/features/posts/author/useCreatorPhoto';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CommentsEmpty } from '@/features/posts/comments/CommentsEmpty';
import { COMMENTS_MAX } from '@/features/posts/comments/commentsQuery';
import type { useCommentTalk } from '@/features/posts/comments/useCommentTalk';
import type { CommentThread } from '@/features/posts/comments/useCommentThread';
import { CommentRow } from './CommentRow';
import type { useScrollToComment } from './useScrollToComment';

interface ThreadCommentsProps {
  communityId: string;
  thread: CommentThread;
  canComment: boolean;
  lineOf: ReturnType<typeof useCommentTalk>['lineOf'];
  /** The comment that a link leads to. */
  targetId: string | null;
  target: ReturnType<typeof useScrollToComment>['line'];
}

/** All comments of a post on one card. */
export function ThreadComments(props: ThreadCommentsProps) {
  const { communityId, thread, canComment, lineOf, targetId, target } = props;
  const { c } = useTheme();
  const { postActs } = useStrings();
  const creatorPhoto = useCreatorPhoto(communityId);
  const { comments, query } = thread;
  if (!comments.length) return <CommentsEmpty query={query} canComment={canComment} />;
  return (
    <Card kind="list" style={styles.card}>
      {comments.map((comment, at) => (
        <CommentRow
          key={comment.clientKey ?? comment.id}
          {...lineOf(comment, at)}
          creatorPhoto={creatorPhoto}
          target={comment.id === targetId ? target : undefined}
        />
      ))}
      {comments.length >= COMMENTS_MAX ? (
        <Text style={[typeStyle('meta'), styles.earlier, { color: c.meta }]}>{postActs.earlier}</Text>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 12, paddingVertical: 8 },
  earlier: { textAlign: 'center', paddingVertical: 12 },
});
