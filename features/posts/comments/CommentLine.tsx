import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { compactCount } from '@/core/format/compactCount';
import { useStrings } from '@/core/locale/useStrings';
import { ChatTick } from '@/kit/chat/ChatTick';
import { chatAuthorOf } from '../author/useChatAuthor';
import { pop, tap } from '@/kit/feedback';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { HeldAsOne } from '@/kit/press/heldAsOne';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { isArchivedPost } from '../postingRules';
import { postedWords } from '../postedWords';
import { countOf, ReactionRow } from '../reactions/ReactionRow';
import { HEART_RED, REACTIONS } from '../reactions/REACTIONS';
import { TaggedText } from '../TaggedText';
import { NotSentLine } from './NotSentLine';
import { ThreadLines } from './ThreadLines';

export interface CommentLineProps {
  comment: GroupMessage;
  /** Shown on what the creator wrote. */
  creatorPhoto?: string | null;
  nested: boolean;
  lastReply: boolean;
  /** Replies stand below. */
  answered?: boolean;
  canReply: boolean;
  onLike: (comment: GroupMessage) => void;
  onReact: (comment: GroupMessage, emoji: string) => void;
  /** It was not sent: what now? */
  onUnsent: (comment: GroupMessage) => void;
  onReply: (comment: GroupMessage) => void;
  onLongPress: (comment: GroupMessage) => void;
  /** In the place of the words. */
  editor?: ReactNode;
}

const HEART = REACTIONS[0]!.emoji;

/** One comment: who, when, what, and the ways to answer it. */
export function CommentLine(props: CommentLineProps) {
  const { comment, creatorPhoto, nested, canReply, editor } = props;
  const { onReact, onUnsent, onReply, onLongPress } = props;
  const { c } = useTheme();
  const strings = useStrings();
  const { feed, postLines } = strings;
  const { body, publishedAt, createdAt, editedAt, pinnedAt, moderationStatus, archiveAt, sendState } =
    comment;
  const author = chatAuthorOf(comment.author, strings);
  const facts = [
    author.role,
    postedWords(publishedAt ?? createdAt, strings),
    editedAt && postLines.edited,
    pinnedAt && postLines.pins.one,
    moderationStatus !== 'approved' && postLines.held,
    isArchivedPost(archiveAt) && postLines.archivedMark,
  ].filter(Boolean);
  const isSent = !sendState;
  // Hearts stand at the end of the line.
  const hands = comment.reactions.filter(({ emoji }) => emoji !== HEART);
  const hold = isSent && !editor ? () => onLongPress(comment) : undefined;
  return (
    <Press
      feel="none"
      delayLongPress={320}
      onLongPress={hold}
      style={[styles.line, nested && styles.nested, sendState === 'sending' && styles.sending]}
    >
      <ThreadLines nested={nested} isLast={props.lastReply} isAnswered={props.answered === true} />
      <PersonPhoto name={author.name} uri={author.creator ? creatorPhoto : null} size={FACE} />
      <View style={styles.words}>
        <View style={styles.head}>
          <ScaledText numberOfLines={1} style={[styles.name, { color: c.ink }]}>
            {author.name}
          </ScaledText>
          {comment.author.verified ? <ChatTick size={14} /> : null}
          <ScaledText numberOfLines={1} style={[typeStyle('metaTight'), styles.facts, { color: c.meta }]}>
            {facts.join(' · ')}
          </ScaledText>
        </View>
        {editor ?? (
          <HeldAsOne value={hold}>
            <TaggedText
              text={body ?? ''}
              style={[typeStyle('bubble'), { color: c.ink }]}
              tagColor={c.primaryStrong}
            />
          </HeldAsOne>
        )}
        {hands.some(({ count }) => count > 0) ? (
          <View style={styles.hands}>
            <ReactionRow
              variant="chat"
              reactions={hands}
              mine={comment.myReactions}
              onReact={(emoji) => onReact(comment, emoji)}
              onLongPress={hold}
            />
          </View>
        ) : null}
        {sendState === 'failed' ? (
          <NotSentLine onPress={() => onUnsent(comment)} />
        ) : canReply && isSent && !editor ? (
          <Press role="button" hitSlop={8} onPress={() => onReply(comment)} style={styles.under}>
            <ScaledText style={[styles.link, { color: c.meta }]}>{feed.reply}</ScaledText>
          </Press>
        ) : null}
      </View>
      {isSent ? <Heart comment={comment} onLike={props.onLike} /> : <View style={styles.heart} />}
    </Press>
  );
}

function Heart({ comment, onLike }: Pick<CommentLineProps, 'comment' | 'onLike'>) {
  const { c } = useTheme();
  const { postActs } = useStrings();
  const liked = comment.myReactions.includes(HEART);
  const count = countOf(comment.reactions, HEART);
  return (
    <Press
      role="button"
      accessibilityLabel={postActs.likeComment(count)}
      accessibilityState={{ selected: liked }}
      hitSlop={8}
      onPress={() => {
        if (liked) tap();
        else pop();
        onLike(comment);
      }}
      style={styles.heart}
    >
      <KitIcon name="heart" size={18} filled={liked} color={liked ? HEART_RED : c.meta} />
      {count ? (
        <ScaledText style={[typeStyle('metaTight'), { color: c.meta }]}>{compactCount(count)}</ScaledText>
      ) : null}
    </Press>
  );
}

/** Under the face of a comment stand the faces of its replies. */
export const FACE = 36;
export const GAP = 12;
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: GAP, paddingVertical: 9 },
  nested: { paddingLeft: FACE + GAP },
  sending: { opacity: 0.6 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  // A long name keeps its line; what belongs to it goes below.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 7 },
  name: { fontFamily: font.rn.bold, fontSize: 14, lineHeight: 19, flexShrink: 1 },
  facts: { flexShrink: 0, maxWidth: '100%' },
  hands: { flexDirection: 'row', paddingTop: 3 },
  under: { alignSelf: 'flex-start', paddingTop: 3 },
  link: { fontFamily: font.rn.semibold, fontSize: 13, lineHeight: 18 },
  heart: { width: 32, alignItems: 'center', gap: 1, paddingTop: 6 },
});
