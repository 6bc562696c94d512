/*
 * Lists the comments under a reel with a bar for writing one, and offers deletion where a comment
 * allows it. Two cached places hold what is shown: the list of comments, and the count on the reel
 * itself. Saying and deleting each edit both, so the sheet and the reel move together without a
 * refetch. The list is kept with the newest last and turned round on a copy for drawing, which
 * leaves the cache in its order.
 */
import { useQueryClient } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Reel, ReelComment } from '@/contract/reels';
import { editAnswer } from '@/core/cache/listEdits';
import { quoted } from '@/core/format/quoted';
import { useStrings } from '@/core/locale/useStrings';
import { patchReel, reelCommentsQuery } from '@/core/queries/reels';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { CommentBar } from '@/features/posts/comments/CommentBar';
import { CommentsEmpty } from '@/features/posts/comments/CommentsEmpty';
import { CommentsSheetFrame } from '@/features/posts/comments/CommentsSheetFrame';
import { SpeakerLine } from '@/features/posts/comments/SpeakerLine';
import { useSay } from '@/features/posts/comments/useSay';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { FirstRows } from '@/kit/list/FirstRows';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

import { publicAssetUrl } from '@/media/publicAssetUrl';

import { deleteReelComment, sendReelComment } from './reelActions';
import { useReelComments } from './reelReads';

/** What is said under a reel, the newest first. */
export function ReelComments({ reel, onClose }: { reel: Reel; onClose: () => void }) {
  const client = useQueryClient();
  const { feed } = useStrings();
  const comments = useReelComments(reel.id);
  const say = useSay<ReelComment>({
    id: reel.id,
    shownIn: reelCommentsQuery(reel.id).queryKey,
    send: (comment) => sendReelComment(client, reel.id, comment),
    onSaid(comment) {
      // The list may already hold the comment, and a second copy would double its key. A new one
      // goes at the end: [a, b] becomes [a, b, c], drawn as c, b, a.
      editAnswer<ReelComment[]>(client, reelCommentsQuery(reel.id).queryKey, (all) =>
        all.some(({ id }) => id === comment.id) ? all : [...all, comment],
      );
      patchReel(client, reel.id, (each) => ({ ...each, comments: each.comments + 1 }));
    },
  });
  return (
    <CommentsSheetFrame
      title={feed.comments.title}
      subtitle={reel.community.name}
      onClose={onClose}
      foot={<CommentBar {...say} />}
    >
      <ScrollView
        style={styles.list}
        contentContainerStyle={styles.lines}
        keyboardShouldPersistTaps="handled"
      >
        {comments.data?.length ? (
          <FirstRows rows={comments.data.toReversed()}>
            {(shown) =>
              shown.map((comment) => <Comment key={comment.id} reelId={reel.id} comment={comment} />)
            }
          </FirstRows>
        ) : (
          <CommentsEmpty query={comments} canComment />
        )}
      </ScrollView>
    </CommentsSheetFrame>
  );
}

/**
 * One comment with its writer. The trash button doesn't delete by itself: it opens a question, and
 * confirming that starts the mutation.
 */
function Comment({ reelId, comment }: { reelId: string; comment: ReelComment }) {
  const client = useQueryClient();
  const { common, feed, postActs } = useStrings();
  const { id: commentId, author, mine, mayDelete, body } = comment;
  const remove = useMutation({
    mutationFn: () => deleteReelComment(reelId, commentId),
    onSuccess() {
      // The comment leaves the list only after the deletion succeeded, so a failure has nothing to
      // put back and just shows a toast.
      editAnswer<ReelComment[]>(client, reelCommentsQuery(reelId).queryKey, (all) =>
        all.filter(({ id }) => id !== commentId),
      );
      // The count is stored apart from the list and need not match it; the floor keeps a count of
      // 0 from becoming -1.
      patchReel(client, reelId, (each) => ({ ...each, comments: Math.max(0, each.comments - 1) }));
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Somebody else's comment is quoted in the question, which shows whose words would go; for one's
  // own there is no message.
  const ask = () =>
    confirmAction({
      title: postActs.deleteComment,
      message: mine ? null : quoted(body),
      confirmLabel: feed.delete,
      cancelLabel: common.cancel,
      onConfirm: () => remove.mutate(),
    });
  const me = useAuth(({ session }) => session?.account);
  // One's own comment takes its name and photo from the session, with `author` standing in for a
  // missing display name. Other people's, and one's own without a session, get the name alone.
  const face =
    mine && me ? { name: me.displayName ?? author, uri: publicAssetUrl(me.avatarKey) } : { name: author };
  return (
    <View style={styles.line}>
      <PersonPhoto {...face} size={36} />
      <View style={styles.words}>
        <SpeakerLine name={author} comment={comment} />
        <Text>{body}</Text>
      </View>
      {mayDelete ? <TopButton kitIcon="trash" label={`${feed.delete}: ${author}`} onPress={ask} /> : null}
    </View>
  );
}

/**
 * `minWidth: 0` on `words` lets long text shrink and wrap beside the photo instead of pushing the
 * trash button out of the row.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  lines: { paddingVertical: 12, gap: 16 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
