import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { groupsQuery } from '@/core/queries/groups';
import { useCreatorPhoto } from '../author/useCreatorPhoto';
import { prefersReducedMotion } from '@/kit/motion/reducedMotion';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useProgressiveCount } from '@/kit/list/useProgressiveCount';

import { CommentLine } from './CommentLine';
import { CommentsEmpty } from './CommentsEmpty';
import { CommentsSheetFrame } from './CommentsSheetFrame';
import { EarlierComments } from './EarlierComments';
import type { CommentedPost } from './openComments';
import { useSilence } from '../writing/useSilence';
import { SilenceLine } from './SilenceLine';
import { useCommentTalk } from './useCommentTalk';
import { useCommentThread } from './useCommentThread';

interface CommentsSheetProps {
  communityId: string;
  communityName: string;
  groupId: string;
  groupName: string;
  post: CommentedPost;
  isStaff: boolean;
  showsRealNames: boolean;
  myAlias: string;
  myMembershipId: string | null;
  onClose: () => void;
}

/** The comments of a post over any screen. */
export function CommentsSheet(props: CommentsSheetProps) {
  const { communityId, communityName, groupId, groupName, post, onClose } = props;
  const { isStaff, showsRealNames, myAlias, myMembershipId } = props;
  const { c } = useTheme();
  const { feed, leaveForm, postActs } = useStrings();
  const creatorPhoto = useCreatorPhoto(communityId);
  const list = useRef<ScrollViewInstance>(null);
  const group = useQuery(groupsQuery(communityId)).data?.find(({ id }) => id === groupId);
  const silence = useSilence(communityId, group, isStaff);
  const isOpen = post.commentsEnabled !== false;
  const canComment = isOpen && !silence;
  const thread = useCommentThread({
    communityId,
    groupId,
    postId: post.id,
    communityName,
    myAlias,
    myMembershipId,
    isStaff,
    showsRealNames,
  });
  const { lineOf, isUnsaved, bar, menu } = useCommentTalk({
    communityId,
    groupId,
    postId: post.id,
    canComment,
    whyNot: silence?.text,
    thread,
    // The newest stand at the top.
    onSaid: () => list.current?.scrollTo({ y: 0, animated: !prefersReducedMotion() }),
  });
  const close = () =>
    isUnsaved
      ? confirmAction({
          title: leaveForm.title,
          message: leaveForm.body,
          confirmLabel: leaveForm.leave,
          cancelLabel: leaveForm.keep,
          onConfirm: onClose,
        })
      : onClose();
  const { comments } = thread;
  const shown = useProgressiveCount(comments.length, 20);
  const author = post.author.displayName || post.author.alias;
  return (
    <CommentsSheetFrame
      title={feed.comments.title}
      subtitle={author && !post.author.isMe ? postActs.commentsOf(author) : groupName}
      onClose={close}
      foot={
        canComment ? (
          bar
        ) : isOpen && silence ? (
          <SilenceLine {...{ communityId, silence }} />
        ) : (
          <Text style={[typeStyle('meta'), styles.off, { color: c.meta }]}>{feed.comments.off}</Text>
        )
      }
    >
      <ScrollView
        ref={list}
        style={styles.list}
        contentContainerStyle={styles.lines}
        keyboardShouldPersistTaps="handled"
      >
        {comments.length ? (
          comments
            .slice(0, shown)
            .map((comment, at) => (
              <CommentLine
                key={comment.clientKey ?? comment.id}
                {...lineOf(comment, at)}
                creatorPhoto={creatorPhoto}
              />
            ))
        ) : (
          <CommentsEmpty query={thread.query} canComment={canComment} />
        )}
        <EarlierComments thread={thread} />
      </ScrollView>
      {menu}
    </CommentsSheetFrame>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  lines: { paddingVertical: 8 },
  off: { textAlign: 'center', paddingVertical: 14 },
});
