/*
 * Decides how one post looks in a chat and which gestures it answers to. The post is first sorted
 * into card, standing creator post or bubble; that choice sets the kind, which colours the ground,
 * the quote and the small print. The content is then built once and placed in the matching frame.
 * ChatRunRow puts the author's face, the reactions and the line for held posts around it.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { noticesOfPost } from '../notices/noticeRules';
import { PostComplianceLine } from '../notices/PostComplianceLine';
import { ReactionRow } from '../reactions/ReactionRow';
import { Button } from '@/kit/buttons/Button';
import { HOLD_MS } from '@/kit/press/heldAsOne';
import { Press } from '@/kit/press/Press';
import { isShownReaction } from '@/kit/marks/reactions';

import type { BubbleKind } from '../author/ChatAuthor';
import { ChatBubbleHead } from './ChatBubbleHead';
import { ChatCard } from '@/kit/chat/ChatCard';
import { ChatPostBody } from './ChatPostBody';
import { ChatRunRow, useBubbleMax } from './ChatRunRow';
import { CommentPill } from './CommentPill';
import { CreatorSoftFill } from './ChatBubbleFill';
import { HeldPill } from '../card/HeldPill';
import { isBubblePost } from '../content/isBubblePost';
import { isCreatorRunPost } from '../content/isCreatorRunPost';
import type { PostCardProps } from '../card/PostCardProps';
import { linkPreviewOf, postLinkOf } from '@/features/cards/links/postLink';
import { PostQuote } from '../card/PostQuote';
import { PostTopic } from '../card/PostTopic';
import { usePostPlace } from '../card/PostPlace';
import { SOFT_WHITE, useBubbleFill, useBubbleShape } from './bubbleLook';
import { chatAuthorOf } from '../author/useChatAuthor';
import { useChatLook } from '@/kit/chat/useChatLook';
import { CHAT } from '@/kit/theme/chatLook';
import { postBodyOf } from '../card/postBodies';
import { WithTranslation } from '../translate/WithTranslation';

/** Pictures, links and players do not shrink to their words. */
const MEDIA_WIDTH = 300;

/** A post as a chat shows it: a bubble, or a card among the bubbles. */
export function ChatPost(props: PostCardProps) {
  // What remains in the rest object is mostly handlers. A post given without run information
  // counts as a run of its own, with both head and face.
  const { post, communityId, runFirst = true, runLast = true, hiddenIdentities, nextMini, ...on } = props;
  const strings = useStrings();
  const look = useChatLook();
  const place = usePostPlace();
  const author = chatAuthorOf(post.author, strings);
  const body = postBodyOf(post, 'chat');
  // The order settles overlaps: a post with a body of its own is a card even if it would also pass
  // as a creator's standing post. Whatever is neither that nor a bubble post becomes a card as
  // well.
  const stands = !body && isCreatorRunPost(post);
  const isCard = Boolean(body) || (!stands && !isBubblePost(post));
  // Cards and standing posts do not sit on the strong fill, so they take the colours of 'theirs'
  // whoever wrote them. A creator's plain text bubble gets 'creator', while the same person's card
  // gets 'theirs'.
  const kind: BubbleKind =
    stands || isCard ? 'theirs' : author.mine ? 'mine' : author.creator ? 'creator' : 'theirs';
  // The outline follows the author and not the kind, so a creator's standing post keeps the
  // creator's shape although its colours are those of 'theirs'.
  const shape = useBubbleShape(author.creator ? 'creator' : kind);
  const fill = useBubbleFill(kind);
  const max = useBubbleMax(author);
  // May hold a link object instead of a boolean; it is used for its truthiness alone.
  const isWide = post.attachments.length > 0 || linkPreviewOf(post.payload) || postLinkOf(post);

  // Anything but 'approved' counts as held, so a status added later would be dimmed and marked
  // too.
  const isHeld = post.moderationStatus !== 'approved';
  const isDim = isHeld || post.sending;
  const { onLongPress, onPressIn, onAuthor, onReact, onReplies, onEditHeld } = on;
  // Members answer each other in the chat itself: below a post of theirs, hardly anybody would read it.
  const hasPage = post.author.isStaff || post.commentCount > 0;
  // A staff post opens even with 0 comments, a member's from the first comment on. With comments
  // switched off, or while the post is still being sent, a tap does nothing.
  const onOpen = post.commentsEnabled && !post.sending && hasPage ? on.onOpen : undefined;
  // Stays undefined without a handler, so the press area is not given an empty one. The reactions
  // share it, and holding them does the same as holding the post.
  const hold = onLongPress && (() => onLongPress(post));
  // Shared by both frames below, so cards and bubbles react alike. The press feedback is left out
  // when a tap would lead nowhere.
  const press = {
    feel: onOpen ? ('wide' as const) : ('none' as const),
    delayLongPress: HOLD_MS,
    onLongPress: hold,
    onPress: onOpen && (() => onOpen(post)),
    onPressIn: onPressIn && (() => onPressIn(post)),
  };

  // The soft gradient comes first so that it lies behind the rest. The body is told it is not in a
  // card in a single case: an ordinary bubble of somebody else's in the dark look.
  const content = (
    <>
      {stands ? <CreatorSoftFill /> : null}
      {runFirst ? <ChatBubbleHead author={author} solid={kind === 'creator'} /> : null}
      <PostTopic id={post.topicId} color={kind === 'theirs' ? undefined : SOFT_WHITE} />
      {post.replyTo ? <PostQuote quote={post.replyTo} kind={kind} onPress={on.onQuote} /> : null}
      <WithTranslation post={post}>
        {(tr) => (
          <ChatPostBody
            post={post}
            kind={kind}
            tr={tr}
            inCard={!look.dark || kind !== 'theirs' || stands || isCard}
            card={body && { body, card: props }}
            onDoubleTap={on.onDoubleTap}
            onLongPress={onLongPress}
            smallPrint={
              place && noticesOfPost(place.notices, post).length ? (
                <PostComplianceLine
                  communityId={communityId}
                  post={post}
                  color={kind === 'theirs' ? undefined : SOFT_WHITE}
                />
              ) : null
            }
          />
        )}
      </WithTranslation>
    </>
  );

  // A reaction whose count is 0, or whose emoji the app does not show, must not open an empty row.
  const isReacted = post.reactions.some(({ emoji, count }) => count > 0 && isShownReaction(emoji));
  // Without a replies handler the pill is left out, however many comments there are.
  const isAnswered = post.commentCount > 0 && onReplies;
  // Null when there is nothing to show. The card style below also tests this value, to add room at
  // the bottom.
  const edge =
    isReacted || isAnswered ? (
      <>
        <ReactionRow
          variant="chat"
          reactions={post.reactions}
          mine={post.myReactions}
          onReact={onReact && ((emoji) => onReact(post, emoji))}
          onLongPress={hold}
        />
        {isAnswered ? <CommentPill count={post.commentCount} onPress={() => onReplies(post)} /> : null}
      </>
    ) : null;

  // The face cannot be tapped where identities are hidden. Editing a held post is offered to its
  // own author alone. A wide bubble gets a fixed width, the smaller of the two limits: with a
  // maximum of 260 it is 260, with 340 it is 300. Clipping is kept to wide and standing posts,
  // whose pictures or gradient would otherwise cover the rounded corners.
  return (
    <ChatRunRow
      author={author}
      photo={place?.creatorPhoto}
      runLast={runLast}
      onFace={onAuthor && !hiddenIdentities ? () => onAuthor(post) : undefined}
      opens={onOpen !== undefined}
      edge={edge}
      under={
        isHeld || nextMini ? (
          <View style={[styles.under, author.mine && styles.mine]}>
            {isHeld ? (
              <HeldPill communityId={communityId} mine={post.author.isMe} messageId={post.id} />
            ) : null}
            {isHeld && post.author.isMe && onEditHeld ? (
              <Button
                title={strings.postLines.edit}
                variant="mini"
                miniTone="soft"
                full={false}
                onPress={() => onEditHeld(post)}
              />
            ) : null}
            {nextMini}
          </View>
        ) : null
      }
    >
      {isCard ? (
        <Press
          {...press}
          style={[body?.ownFrame && [styles.unframed, edge && styles.aboveEdge], isDim && styles.dim]}
        >
          {body?.ownFrame ? content : <ChatCard>{content}</ChatCard>}
        </Press>
      ) : (
        <Press
          {...press}
          style={[
            shape,
            styles.bubble,
            stands ? { borderWidth: 1, borderColor: look.creatorEdge } : { backgroundColor: fill },
            isWide && { width: Math.min(max, MEDIA_WIDTH) },
            (isWide || stands) && styles.clipped,
            isDim && styles.dim,
          ]}
        >
          {content}
        </Press>
      )}
    </ChatRunRow>
  );
}

/**
 * In the row under a post the 'mine' style follows 'under' in the array, so its left padding of 0
 * replaces the 38 and the items move to the right edge.
 */
const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 14, paddingVertical: 9, gap: 4 },
  /** Every clip costs time while scrolling: words stay inside by themselves. */
  clipped: { overflow: 'hidden' },
  unframed: { width: CHAT.size.offerWidth, maxWidth: '100%', gap: 4 },
  /** Reactions lie over the edge of a frame; here they would lie over the time. */
  aboveEdge: { paddingBottom: 8 },
  dim: { opacity: 0.62 },
  under: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    paddingLeft: 38,
  },
  mine: { justifyContent: 'flex-end', paddingLeft: 0 },
});
