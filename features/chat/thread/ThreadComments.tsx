/*
 * Draws the comments of a post on one card, or an empty state when there are none.
 * useProgressiveCount sets how many of them are drawn so far, and `lineOf` gives each row its
 * props.
 */
import { StyleSheet } from 'react-native';

import { useCreatorPhoto } from '@/features/posts/author/useCreatorPhoto';
import { Card } from '@/kit/cards/Card';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';

import { CommentsEmpty } from '@/features/posts/comments/CommentsEmpty';
import { EarlierComments } from '@/features/posts/comments/EarlierComments';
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
  /**
   * Holds a single ref and its layout handler, so it goes only to the row whose id is `targetId`;
   * the other rows get undefined.
   */
  target: ReturnType<typeof useScrollToComment>['line'];
}

/** All comments of a post on one card. */
export function ThreadComments(props: ThreadCommentsProps) {
  const { communityId, thread, canComment, lineOf, targetId, target } = props;
  const creatorPhoto = useCreatorPhoto(communityId);
  const { comments, query } = thread;
  // Must stay above the return for an empty list, as hooks have to run at every render.
  const drawn = useProgressiveCount(comments.length);
  // No comments can also mean that they are loading or could not be read, so the query goes along.
  if (!comments.length) return <CommentsEmpty query={query} canComment={canComment} />;
  return (
    <Card kind="list" style={styles.card}>
      {comments.slice(0, drawn).map((comment, at) => (
        <CommentRow
          key={comment.clientKey ?? comment.id}
          {...lineOf(comment, at)}
          creatorPhoto={creatorPhoto}
          target={comment.id === targetId ? target : undefined}
        />
      ))}
      <EarlierComments thread={thread} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { marginHorizontal: 12, paddingVertical: 8 } });
