import { useQueryClient } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { Reel, ReelComment } from '@/contract/reels';
import { editAnswer } from '@/core/cache/listEdits';
import { useStrings } from '@/core/locale/useStrings';
import { patchReel, reelCommentsQuery } from '@/core/queries/reels';
import { useAuth } from '@/core/session/useAuth';
import { CommentBar } from '@/features/posts/comments/CommentBar';
import { CommentsEmpty } from '@/features/posts/comments/CommentsEmpty';
import { CommentsSheetFrame } from '@/features/posts/comments/CommentsSheetFrame';
import { SpeakerLine } from '@/features/posts/comments/SpeakerLine';
import { useSay } from '@/features/posts/comments/useSay';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';

import { publicAssetUrl } from '@/media/publicAssetUrl';

import { sendReelComment } from './reelActions';
import { useReelComments } from './reelReads';

/** What is said under a reel, the newest first. */
export function ReelComments({ reel, onClose }: { reel: Reel; onClose: () => void }) {
  const client = useQueryClient();
  const { feed } = useStrings();
  const comments = useReelComments(reel.id);
  const say = useSay<ReelComment>({
    id: reel.id,
    send: (body) => sendReelComment(client, reel.id, body),
    onSaid(comment) {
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
          comments.data.toReversed().map((comment) => <Comment key={comment.id} comment={comment} />)
        ) : (
          <CommentsEmpty query={comments} canComment />
        )}
      </ScrollView>
    </CommentsSheetFrame>
  );
}

function Comment({ comment }: { comment: ReelComment }) {
  const { author, mine, body } = comment;
  const me = useAuth(({ session }) => session?.account);
  const face =
    mine && me ? { name: me.displayName ?? author, uri: publicAssetUrl(me.avatarKey) } : { name: author };
  return (
    <View style={styles.line}>
      <PersonPhoto {...face} size={36} />
      <View style={styles.words}>
        <SpeakerLine name={author} comment={comment} />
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
