import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Reel, ReelComment } from '@/contract/reels';
import { useErrorText } from '@/core/api/useErrorText';
import { editAnswer } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { patchReel, reelCommentsQuery } from '@/core/queries/reels';
import { useAuth } from '@/core/session/useAuth';
import { useMutation } from '@/core/writes/useMutation';
import { CommentBar, type CommentPrefill } from '@/features/posts/comments/CommentBar';
import { CommentsEmpty } from '@/features/posts/comments/CommentsEmpty';
import { CommentsSheetFrame } from '@/features/posts/comments/CommentsSheetFrame';
import { postedWords } from '@/features/posts/postedWords';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { publicAssetUrl } from '@/media/publicAssetUrl';

import { sendReelComment } from './reelActions';
import { useReelComments } from './reelReads';

/** What is said under a reel, the newest first. */
export function ReelComments({ reel, onClose }: { reel: Reel; onClose: () => void }) {
  const client = useQueryClient();
  const { feed } = useStrings();
  const comments = useReelComments(reel.id);
  const [prefill, setPrefill] = useState<CommentPrefill | null>(null);
  const errorText = useErrorText();
  const post = useMutation({
    mutationFn: (body: string) => sendReelComment(client, reel.id, body),
    onSuccess: (comment) => {
      editAnswer<ReelComment[]>(client, reelCommentsQuery(reel.id).queryKey, (all) =>
        all.some(({ id }) => id === comment.id) ? all : [...all, comment],
      );
      patchReel(client, reel.id, (each) => ({ ...each, comments: each.comments + 1 }));
    },
    // The words go back to where they were written.
    onError: (_error, text) => setPrefill({ text, at: Date.now() }),
  });
  return (
    <CommentsSheetFrame
      title={feed.comments.title}
      subtitle={reel.community.name}
      onClose={onClose}
      foot={
        <CommentBar
          postId={reel.id}
          note={post.error ? errorText(post.error) : null}
          replyingTo={null}
          onCancelReply={() => undefined}
          prefill={prefill}
          onSend={(text) => {
            if (!text.trim() || post.isPending) return false;
            post.mutate(text.trim());
            return true;
          }}
        />
      }
    >
      <ScrollView
        style={styles.list}
        contentContainerStyle={styles.lines}
        keyboardShouldPersistTaps="handled"
      >
        {comments.data?.length ? (
          comments.data.toReversed().map((comment) => <Comment key={comment.id} comment={comment} />)
        ) : (
          <CommentsEmpty query={comments} canComment />
        )}
      </ScrollView>
    </CommentsSheetFrame>
  );
}

function Comment({ comment: { author, mine, body, createdAt } }: { comment: ReelComment }) {
  const { c } = useTheme();
  const me = useAuth(({ session }) => session?.account);
  const face =
    mine && me ? { name: me.displayName ?? author, uri: publicAssetUrl(me.avatarKey) } : { name: author };
  const strings = useStrings();
  return (
    <View style={styles.line}>
      <PersonPhoto {...face} size={36} />
      <View style={styles.words}>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {author} · {postedWords(createdAt, strings)}
        </Text>
        <Text>{body}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  lines: { paddingVertical: 12, gap: 16 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
