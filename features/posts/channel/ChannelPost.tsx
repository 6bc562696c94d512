/*
 * Lays out a channel's post from top to bottom: head, quote, body, notices, reactions. It first
 * splits the post into title, text and link, and asks `postBodyOf` whether a card takes it. Words,
 * media and the plain layout are built once as elements; they are either drawn directly or handed
 * to the card's slot, which receives all three. Handlers that expect a post are bound to this one
 * here, so the parts below need not know it.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { postKind } from '@/core/posts/postKinds';
import { CHANNEL_PAD } from '@/features/cards/frame/pads';
import { useV8Ink } from '@/features/cards/kit/useV8Ink';
import { needsPaidLine, PaidPartnershipLine } from '../notices/PaidPartnershipLine';
import { PostComplianceLine } from '../notices/PostComplianceLine';
import { ReactionRow } from '../reactions/ReactionRow';
import { Button } from '@/kit/buttons/Button';
import { useWideKind } from '@/kit/layout/windowKind';
import { HOLD_MS } from '@/kit/press/heldAsOne';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { ChannelHead } from './ChannelHead';
import { ChannelMedia } from './ChannelMedia';
import { CreatorSoftFill } from '../bubble/ChatBubbleFill';
import { HeldPill } from '../card/HeldPill';
import { isCreatorRunPost } from '../content/isCreatorRunPost';
import { KindLabel } from '../card/KindLabel';
import { LinkCardView } from '../card/LinkCardView';
import { LinkLine } from '../card/LinkLine';
import type { PostCardProps } from '../card/PostCardProps';
import { postParts } from '../content/postParts';
import { PHOTOS_MAX } from '../card/PostPhotos';
import { usePostPlace } from '../card/PostPlace';
import { postBodyOf } from '../card/postBodies';
import { PostBodySlot } from '../card/PostBodySlot';
import { PostQuote } from '../card/PostQuote';
import { PostTitle } from '../card/PostTitle';
import { ChannelWords } from './ChannelWords';
import { WithTranslation } from '../translate/WithTranslation';

/** A post as a channel shows it: over the whole width, its photos from edge to edge. */
export function ChannelPost(props: PostCardProps) {
  // The head is shown unless it is switched off. `on` keeps the other props, the handlers among
  // them.
  const { post, communityId, head = true, nextMini, ...on } = props;
  const { c } = useTheme();
  const { edge } = useV8Ink();
  const { postLines } = useStrings();
  const place = usePostPlace();
  const isWide = useWideKind() !== 'phone';
  const { onOpen, onLongPress, onPressIn, onReact, onReplies, onShare, onAuthor, onEditHeld } = on;
  const { title, text, link, preview } = postParts(post);
  // The first card that takes the post wins; undefined means that it is drawn plainly.
  const body = postBodyOf(post, 'channel');
  // The creator's soft fill is for posts without a card.
  const stands = !body && isCreatorRunPost(post);
  // Any status but approved counts as held, which dims the post and shows the pill. A post still
  // being sent is dimmed too, but gets no pill for that.
  const isHeld = post.moderationStatus !== 'approved';
  // One closure serves the post, its media, the head and the reactions, so a long press on any of
  // them does the same. It stays undefined without a handler, and then the head draws no menu
  // button.
  const menu = onLongPress && (() => onLongPress(post));

  // Both the card and its `ownWords` may be missing; the comparison turns that into a plain false.
  const isUnder = body?.ownWords?.(post) === true;
  // When the card says the text itself, the words go in without a translation, and the translation
  // follows below the card. Otherwise the translation takes the place of the words where they
  // stand.
  const words = !text ? null : isUnder ? (
    <ChannelWords post={post} tr={null} />
  ) : (
    <WithTranslation post={post}>{(tr) => <ChannelWords post={post} tr={tr} />}</WithTranslation>
  );
  // Null rather than an empty element, because `said` tests it.
  const media = post.attachments.length ? (
    <ChannelMedia
      post={post}
      head={head}
      onLongPress={menu}
      onDoubleTap={on.onDoubleTap && (() => on.onDoubleTap!(post))}
    />
  ) : null;
  // A single image among the attachments is enough to put the media before the words. A post with
  // just a voice note or a file has its words first.
  const isPhotoLed =
    !postKind(post.kind).photosInCard && post.attachments.some(({ kind }) => kind === 'image');
  // Stays null when there is neither text nor media, so the card's slot can tell that nothing was
  // said.
  const said =
    words || media ? (
      <>
        {isPhotoLed ? media : words}
        {isPhotoLed ? words : media}
      </>
    ) : null;
  // Also handed to the slot of a card, next to its pieces. A link with a preview is drawn as a
  // card, one without as a line, never both.
  const plain = (
    <>
      <KindLabel kind={post.kind} />
      {title ? <PostTitle text={title} /> : null}
      {said}
      {preview ? <LinkCardView card={preview} /> : link ? <LinkLine url={link} /> : null}
    </>
  );

  // The post as a whole is pressable, with a hold of `HOLD_MS`. The edit button needs three
  // things: the post is held, it is mine, and there is a handler. The line of notices asks the
  // `PostPlace` above, so without one, or with an empty list there, it is not drawn.
  return (
    <Press
      feel={onOpen ? 'row' : 'none'}
      role="article"
      delayLongPress={HOLD_MS}
      onLongPress={menu}
      onPress={onOpen && (() => onOpen(post))}
      onPressIn={onPressIn && (() => onPressIn(post))}
      style={[
        styles.post,
        { backgroundColor: c.sheet, borderColor: edge },
        isWide && styles.card,
        (isHeld || post.sending) && styles.dim,
      ]}
    >
      {stands ? <CreatorSoftFill /> : null}
      {head ? <ChannelHead post={post} onMenu={menu} onAuthor={onAuthor && (() => onAuthor(post))} /> : null}
      {post.replyTo ? <PostQuote quote={post.replyTo} kind="theirs" onPress={on.onQuote} /> : null}
      {body ? <PostBodySlot body={body} card={props} plain={plain} words={said} files={media} /> : plain}
      {isUnder && text ? (
        <WithTranslation post={post}>
          {(tr) => (tr ? <ChannelWords under post={post} tr={tr} /> : null)}
        </WithTranslation>
      ) : null}
      {needsPaidLine(post) ? <PaidPartnershipLine /> : null}
      {isHeld ? (
        <View style={styles.held}>
          <HeldPill communityId={communityId} mine={post.author.isMe} messageId={post.id} />
          {post.author.isMe && onEditHeld ? (
            <Button
              title={postLines.edit}
              variant="mini"
              miniTone="soft"
              full={false}
              onPress={() => onEditHeld(post)}
            />
          ) : null}
        </View>
      ) : null}
      {place?.notices.length ? <PostComplianceLine communityId={communityId} post={post} /> : null}
      <ReactionRow
        variant="channel"
        reactions={post.reactions}
        mine={post.myReactions}
        onReact={onReact && ((emoji) => onReact(post, emoji))}
        onLongPress={menu}
        commentCount={post.commentCount}
        commentsEnabled={post.commentsEnabled}
        onComments={onReplies && (() => onReplies(post))}
        onShare={onShare && (() => onShare(post))}
      />
      {nextMini}
    </Press>
  );
}

/**
 * The card's style comes after the base in the array: its border of 1 runs round all sides, where
 * the base has a bottom line alone. Clipping keeps photos that reach the edge within the rounded
 * corners.
 */
const styles = StyleSheet.create({
  post: { paddingHorizontal: CHANNEL_PAD, paddingVertical: 14, gap: 11, borderBottomWidth: 1 },
  /** In a wide window a post is as wide as its photos. */
  card: {
    width: '100%',
    maxWidth: PHOTOS_MAX,
    alignSelf: 'center',
    marginTop: 14,
    borderWidth: 1,
    borderRadius: 20,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  dim: { opacity: 0.62 },
  held: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
