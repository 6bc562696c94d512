/*
 * Builds the page of one post: top bar, card, comments and a foot to write from. The post has its
 * own query; after an error that is not worth retrying it is dropped even if data remains, and
 * NoPost takes the card's place. `thread` feeds both the comment list and `talk`, which supplies
 * the writing bar, the menu and the props of each line. Gestures on the card set `open`, which the
 * separately loaded windows read. A message that turns out to be a comment redirects to the post
 * above it.
 */
import { Redirect, useRouter } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { GroupMessage } from '@/contract/groupMessage';
import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { shouldRetry } from '@/core/cache/retry';
import { useStrings } from '@/core/locale/useStrings';
import { KeyboardPadded } from '@/device/window/KeyboardPadded';
import { useFeedActions } from '@/features/posts/actions/useFeedActions';
import { PostCard } from '@/features/posts/card/PostCard';
import type { PostCardProps } from '@/features/posts/card/PostCardProps';
import { PostPlace } from '@/features/posts/card/PostPlace';
import { useComposerBar } from '@/kit/chat/useComposerBar';
import type { OpenPost } from '../room/PostWindows';
import { useChatGroup } from '../room/useChatGroup';
import { useReports } from '../room/useReports';
import { ReportedCard } from '../rows/ReportedCard';
import { withoutQuote } from '../rows/withoutQuote';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { useOneColumn } from '@/kit/layout/windowKind';
import { SubTop } from '@/kit/top/SubTop';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';
import { useSettled } from '@/core/launch/useSettled';

import { SilenceLine } from '@/features/posts/comments/SilenceLine';
import { heartOn } from '@/features/posts/reactions/heartOn';
import { mayEdit, useSilence } from '@/features/posts/writing/useSilence';
import { useCommentTalk } from '@/features/posts/comments/useCommentTalk';
import { useCommentThread } from '@/features/posts/comments/useCommentThread';
import { toastFailed } from '@/features/posts/menu/actToasts';
import { PostPageContext } from '@/kit/cards/nichePost';
import { NoPost } from './NoPost';
import { ThreadComments } from './ThreadComments';
import { useScrollToComment } from './useScrollToComment';
import { useThreadPost } from './useThreadPost';

interface PostThreadViewProps {
  communityId: string;
  groupId: string;
  messageId: string;
  startEditing: boolean;
  focusCommentId: string | null;
}

/**
 * The dynamic import keeps the windows' code apart, so the page can be drawn before it arrives.
 */
const loadWindows = () => import('../room/PostWindows');

interface ThreadPostProps extends Pick<
  PostCardProps,
  'communityId' | 'post' | 'hiddenIdentities' | 'onReplies'
> {
  /**
   * When this or `canEdit` is false, the card gets undefined in place of the handler.
   */
  mayShare: boolean;
  canEdit: boolean;
  react: (post: GroupMessage, emoji: string) => void;
  vote: (postId: string, option: number) => unknown;
  onOpen: (open: OpenPost) => void;
}

/** The post itself, which comments that come leave as it is. */
function ThreadPost(props: ThreadPostProps) {
  const { communityId, post, hiddenIdentities, onReplies, mayShare, canEdit, react, vote, onOpen } = props;
  // Makes one handler per kind: `opens('menu')` waits for a post and then calls onOpen with `{
  // kind: 'menu', post }`.
  const opens = (kind: OpenPost['kind']) => (of: GroupMessage) => onOpen({ kind, post: of });
  return (
    <PostCard
      bleed
      {...{ communityId, post, hiddenIdentities, onReplies }}
      onLongPress={opens('menu')}
      onEditHeld={canEdit ? opens('edit') : undefined}
      onShare={mayShare ? opens('share') : undefined}
      onReact={react}
      onDoubleTap={(of) => heartOn(of, react)}
      onVote={(of, option) => void vote(of.id, option)}
    />
  );
}

/** One post and its comments. */
export function PostThreadView(props: PostThreadViewProps) {
  const { communityId, groupId, messageId, startEditing, focusCommentId } = props;
  const { c } = useTheme();
  const router = useRouter();
  const { bottom } = useSafeAreaInsets();
  const column = useOneColumn();
  const strings = useStrings();
  const { feed, postActs } = strings;
  const bar = useComposerBar();
  // Shared by the way back, the redirect and NoPost, so all three start from the same chat.
  const chat = `/(app)/community/${communityId}/groups/${groupId}`;
  const query = useThreadPost(communityId, groupId, messageId);
  const { me, group, community } = useChatGroup(communityId, groupId);
  const actions = useFeedActions(communityId, groupId, toastFailed);
  const { reported, onShow, onReported } = useReports();
  // Whoever had opened it before still has its words.
  const post = query.isError && !shouldRetry(0, query.error) ? undefined : query.data;

  // Holds the post as it was when the window opened; a later refetch does not replace this copy.
  // Null means that nothing is open.
  const [open, setOpen] = useState<OpenPost | null>(null);
  // `startEditing` is only the first value here, so a later change of the prop has no effect.
  const [isAsked, setAsked] = useState(startEditing);
  // Waits for the post, because its author is unknown before that. The flag drops first and stays
  // down, so setting state during render cannot loop and a closed editor does not return with the
  // next refetch. For someone else's post the request is simply used up.
  if (isAsked && post) {
    setAsked(false);
    if (post.author.isMe) setOpen({ kind: 'edit', post });
  }

  const isSettled = useSettled(post !== undefined);
  // The windows load once the page has settled with a post, or earlier if something is opened
  // before then.
  const windows = useLoadedPart(isSettled || open !== null, loadWindows);

  const silence = useSilence(communityId, group, me.isStaff);
  // Only an explicit false closes the comments. While the post is still undefined they count as
  // open.
  const isOpen = post?.commentsEnabled !== false;
  // Two separate bars: `isOpen` belongs to the post, `silence` to the member's own standing. When
  // both apply, the foot says that comments are off rather than naming the silence.
  const canComment = isOpen && !silence;
  // Asks by the route's message id, so it needs nothing from the loaded post.
  const thread = useCommentThread({
    communityId,
    groupId,
    postId: messageId,
    communityName: me.communityName,
    myAlias: me.alias,
    myMembershipId: me.membershipId,
    isStaff: me.isStaff,
    showsRealNames: me.isStaff,
    focusId: focusCommentId,
  });
  // `canComment` is also false when the post's comments are off, and then `whyNot` may be
  // undefined. The returned `write` answers replies from both the card and the windows.
  const talk = useCommentTalk({
    focusId: focusCommentId,
    communityId,
    groupId,
    postId: messageId,
    canComment,
    whyNot: silence?.text,
    thread,
  });
  useLeaveGuard(null, { unsaved: talk.isUnsaved });
  // `scroller` belongs on the ScrollView and `line` on the wanted comment. The position is
  // measured between the two, so nothing scrolls until both are mounted.
  const { scroller, line } = useScrollToComment();
  const leave = () => goBack(router, toHref(chat));

  // A comment's own address becomes its post's page with the comment as target: message 7 under
  // post 3 goes to `post/3?comment=7`. This stands after the hooks, since an earlier return would
  // change how many of them run.
  if (post?.parentId) return <Redirect href={toHref(`${chat}/post/${post.parentId}?comment=${post.id}`)} />;
  const react = ({ id }: GroupMessage, emoji: string) => void actions.react(id, emoji);
  // Staff may share whatever the setting says. For others only an explicit false forbids it, so a
  // missing group or setting does not.
  const mayShare = me.isStaff || group?.settings.copyForwardEnabled !== false;
  // `reported` is checked twice below: the post's own id swaps the whole card for a ReportedCard,
  // while a reported message that it quotes only costs it the quote. Comments and foot depend on
  // `post` alone, so they stay in both cases.
  return (
    <View style={[styles.fill, { backgroundColor: c.canvas }]}>
      <SubTop title={postActs.threadTitle} subtitle={group?.name ?? community?.name} onBack={leave} />
      <ScrollView
        {...scroller}
        style={styles.fill}
        contentContainerStyle={[styles.body, column]}
        keyboardShouldPersistTaps="handled"
      >
        {!post ? (
          <NoPost query={query} onChat={() => router.replace(toHref(chat))} />
        ) : reported.has(post.id) ? (
          <ReportedCard postId={post.id} onShow={() => onShow(post)} />
        ) : (
          <PostPlace communityId={communityId}>
            <PostPageContext value>
              <ThreadPost
                {...{ communityId, react, mayShare }}
                post={reported.has(post.replyTo?.id ?? '') ? withoutQuote(post) : post}
                canEdit={mayEdit(silence)}
                hiddenIdentities={group?.settings.hiddenIdentities}
                vote={actions.vote}
                onOpen={setOpen}
                onReplies={talk.write}
              />
            </PostPageContext>
          </PostPlace>
        )}
        {post ? (
          <View>
            <ThreadComments
              {...{ communityId, thread, canComment }}
              targetId={focusCommentId}
              target={line}
              lineOf={talk.lineOf}
            />
          </View>
        ) : null}
      </ScrollView>
      {post ? (
        <KeyboardPadded closed={bottom + 12} open={8} style={[styles.foot, bar]}>
          <View style={column}>
            {canComment ? (
              talk.bar
            ) : isOpen && silence ? (
              <SilenceLine {...{ communityId, silence }} />
            ) : (
              <Text style={[typeStyle('meta'), styles.off, { color: c.meta }]}>{feed.comments.off}</Text>
            )}
          </View>
        </KeyboardPadded>
      ) : null}
      {talk.menu}
      {windows ? (
        <windows.PostWindows
          {...{ communityId, groupId, open, onReported }}
          onOpen={setOpen}
          onClose={() => setOpen(null)}
          onReply={talk.write}
          onReact={react}
          onChange={actions.change}
          onGone={leave}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  body: { paddingBottom: 24, gap: 12 },
  foot: { paddingHorizontal: 14 },
  off: { textAlign: 'center', paddingVertical: 14 },
});
