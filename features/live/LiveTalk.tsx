/*
 * Shows what is said in a live session, lets a comment be taken out, and offers the bar for
 * writing one. The list and the bar are separate components that do not know each other: both work
 * through the query client under the session's id. A comment that was sent is added there, and a
 * hidden one is dropped there once the server has agreed.
 */
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { LiveComment, LiveSession } from '@/contract/live';
import { useIsTeam } from '@/core/communities/useIsTeam';
import { liveCommentsQuery } from '@/core/queries/live';
import { quoted } from '@/core/format/quoted';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { KeyboardPadded } from '@/device/window/KeyboardPadded';
import { useSayNewest } from '@/features/chat/look/useSayNewest';
import { CommentBar } from '@/features/posts/comments/CommentBar';
import { CommentsEmpty } from '@/features/posts/comments/CommentsEmpty';
import { SpeakerLine } from '@/features/posts/comments/SpeakerLine';
import { useSay } from '@/features/posts/comments/useSay';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { useOneColumn } from '@/kit/layout/windowKind';
import { FirstRows } from '@/kit/list/FirstRows';
import { Tag } from '@/kit/marks/Tag';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { pageX } from '@/kit/theme/sizes';

import { addLiveComment, dropLiveComment } from './applyLiveEvent';
import { hideLiveComment, sendLiveComment } from './liveCalls';
import { useLiveComments } from './liveReads';

/**
 * One shared array, so renders without data hand useSayNewest the same reference instead of a new
 * one each time.
 */
const NONE: LiveComment[] = [];

/** What is said while the session runs, the newest first. The team can hide it, and whoever said it delete it. */
export function LiveTalk({ session }: { session: LiveSession }) {
  const comments = useLiveComments(session.id);
  const { gave } = useStrings().reels.session;
  // Puts a comment into one spoken line. A tip of 50 with the body "Great" becomes the text of
  // gave(50), then ". Great"; if either is absent, the other stands alone without the separator.
  useSayNewest(comments.data ?? NONE, ({ mine, author, tip, body }) => ({
    mine,
    who: author,
    words: [tip && gave(tip), body].filter(Boolean).join('. '),
  }));
  // Covers loading, failure and an empty list alike; the query goes along so that CommentsEmpty
  // can tell them apart.
  if (!comments.data?.length) return <CommentsEmpty query={comments} canComment />;
  // The data comes oldest first. toReversed makes a copy, which matters because the array belongs
  // to the query cache and must not be turned round in place.
  return (
    <FirstRows rows={comments.data.toReversed()}>
      {(shown) => (
        <View style={styles.lines}>
          {shown.map((comment) => (
            <Line key={comment.id} comment={comment} session={session} />
          ))}
        </View>
      )}
    </FirstRows>
  );
}

/**
 * Each line has its own mutation, so one failed removal does not touch the state of the others.
 */
function Line({ comment, session }: { comment: LiveComment; session: LiveSession }) {
  const client = useQueryClient();
  const strings = useStrings();
  const words = strings.reels.session;
  const { author, body, tip, mine } = comment;
  const isTeam = useIsTeam(session.communityId);
  // Serves both hiding and deleting. The comment leaves the list only after the server's answer,
  // so on failure it simply stays and a toast tells why.
  const hide = useMutation({
    mutationFn: () => hideLiveComment(session, comment.id),
    onSuccess: () => dropLiveComment(client, session.id, comment.id),
    onError: (error) => showToast(error, { tone: 'failed', icon: 'alert' }),
  });
  // While people write, another one comes up under the thumb.
  const about = [body.trim() && quoted(body), words.hideBody].filter(Boolean).join(' ');
  // For someone else's comment the question quotes the body, so that the wrong one is noticed
  // before it goes. A tip without words leaves only the general text, and one's own comment needs
  // no more than the title.
  const ask = () =>
    showAlert(mine ? strings.postActs.deleteComment : words.hideTitle, mine ? undefined : about, [
      { text: strings.common.cancel, style: 'cancel' },
      { text: mine ? strings.feed.delete : words.hideIt, style: 'destructive', onPress: () => hide.mutate() },
    ]);
  // The button's condition looks at mine first. One's own comment needs a body to be deletable,
  // even for the team; someone else's can be hidden by the team with or without one; all other
  // viewers get no button.
  return (
    <View style={styles.line}>
      <PersonPhoto name={author} size={36} />
      <View style={styles.words}>
        <SpeakerLine name={mine ? strings.shell.reels.commentYou : author} comment={comment} />
        {tip ? <Tag label={words.gave(tip)} tone="gold" icon="gift" /> : null}
        {body ? <Text>{body}</Text> : null}
      </View>
      {/* Taking a mere tip out would look like having it back. */}
      {(mine ? body : isTeam) ? (
        <TopButton
          kitIcon={mine ? 'trash' : 'x'}
          label={mine ? `${strings.feed.delete}: ${author}` : words.hide(author)}
          onPress={ask}
        />
      ) : null}
    </View>
  );
}

/** Where viewers write, at the foot of the page. */
export function LiveSay({ session: { id } }: { session: LiveSession }) {
  const client = useQueryClient();
  const { bottom } = useSafeAreaInsets();
  const column = useOneColumn();
  // The key, the sending and the adding all use the same session id, so the comment ends up in the
  // list it was written for.
  const say = useSay<LiveComment>({
    id,
    shownIn: liveCommentsQuery(id).queryKey,
    send: (comment) => sendLiveComment(client, id, comment),
    onSaid: (comment) => addLiveComment(client, id, comment),
  });
  // With the keyboard closed the bar stays clear of the screen's lower inset: an inset of 34 gives
  // 46. With it open the inset does not count, and 8 is enough.
  return (
    <KeyboardPadded closed={bottom + 12} open={8} style={[styles.foot, column]}>
      <CommentBar {...say} />
    </KeyboardPadded>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 16, paddingVertical: 8 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 3, alignItems: 'flex-start' },
  foot: { paddingHorizontal: pageX },
});
