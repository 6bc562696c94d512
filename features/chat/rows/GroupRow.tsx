/*
 * Draws one message of a chat: a stamp and the unread line above it, the post or the reported card
 * in the middle, the read mark and notes below. What concerns this one message comes in as row
 * fields, what all rows share comes through ctx, and the jump to a quoted post comes from the feed
 * place.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { lazyPart } from '@/core/boot/lazyPart';
import { isTempId } from '@/core/realtime/tempMessageId';

import { ChatStamp } from '../look/ChatStamp';
import { PostCard } from '@/features/posts/card/PostCard';
import { SwipeReply } from '../look/SwipeReply';
import { useFeedPlace } from './FeedPlace';
import type { FeedRow } from './FeedRow';
import { MotifNote } from './MotifNote';
import { PinFlash } from './PinFlash';
import { ReadMark } from './ReadMark';
import { ReportedCard } from './ReportedCard';
import type { RowContext } from './RowContext';
import { UnreadLine } from './UnreadLine';
import { withoutQuote } from './withoutQuote';

const PostFixMini = lazyPart(async () => (await import('@/features/niche/clinic/PostFixMini')).PostFixMini);

/**
 * The row's fields are props of their own, so memo compares them one by one and skips a row whose
 * values and ctx are the same as before.
 */
interface GroupRowProps extends FeedRow {
  ctx: RowContext;
}

/** One message of a chat, with what stands above and below it. */
export const GroupRow = memo(function GroupRow(props: GroupRowProps) {
  const { item, stamp, firstStamp, gap, unread, runFirst, runLast, flashAt, reported, quotesReported, ctx } =
    props;
  // A message that is still on its way, or has only a temporary id, cannot be swiped to reply.
  const isSent = !item.sending && !isTempId(item.id);
  const { onReply, onShow } = ctx;
  // Given to the card after ctx.on is spread, so it wins over an onQuote in there.
  const jump = useFeedPlace()?.jump;
  // The gap is spent once: on the unread line if there is one, else on PinFlash. Under a stamp it
  // is 0.
  const space = stamp ? 0 : gap;
  const asks = ctx.clinic && !item.author.isMe && item.payload?.type !== 'fix';
  // When present, it takes the card's nextMini slot before the motif mini of the newest row.
  const fixMini = asks ? <PostFixMini post={item} /> : null;
  const below = props.newest || props.quizLead ? <BelowRow {...props} /> : null;
  return (
    <>
      {stamp ? <ChatStamp label={stamp} first={firstStamp} /> : null}
      {unread ? (
        <View style={{ marginTop: space }}>
          <UnreadLine />
        </View>
      ) : null}
      <PinFlash at={flashAt} gap={unread ? 0 : space}>
        {reported ? (
          <ReportedCard postId={item.id} onShow={() => onShow(item)} />
        ) : (
          <SwipeReply onReply={onReply && (() => onReply(item))} off={!isSent}>
            <PostCard
              post={quotesReported ? withoutQuote(item) : item}
              communityId={ctx.communityId}
              bleed={!ctx.chat}
              head={!ctx.chat}
              runFirst={runFirst}
              runLast={runLast}
              hiddenIdentities={ctx.hiddenIdentities}
              nextMini={fixMini ?? (props.newest ? ctx.motifMini : null)}
              {...ctx.on}
              onQuote={jump}
            />
          </SwipeReply>
        )}
      </PinFlash>
      <ReadMark post={item} runLast={runLast} />
      {below}
    </>
  );
});

/**
 * The quiz block and the photo note are independent: the newest row may show both, one or neither.
 */
function BelowRow({ newest, quizLead, ctx }: GroupRowProps) {
  const { motifGroup, motifNote, inkStrong, meta } = ctx;
  return (
    <>
      {quizLead ? ctx.groupTasks : null}
      {newest && motifGroup && motifNote ? (
        <MotifNote note={motifNote} group={motifGroup.name} ink={inkStrong} meta={meta} />
      ) : null}
    </>
  );
}
