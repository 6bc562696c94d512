import { useState } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { lazyPart } from '@/core/boot/lazyPart';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';

import { HubFrame } from '../frame/HubFrame';
import type { PostBody, PostBodyProps } from '../PostBody';
import { statusOf, verdictOf } from './PollBlock';
import { PollChannel } from './PollCard';
import { isQuiz, pollView } from './pollView';

const VotersSheet = lazyPart(async () => (await import('./VotersSheet')).VotersSheet);

/** The question of a quiz is about the text above it, which stands in its card. */
const isAbout = ({ poll, body, attachments }: GroupMessage) =>
  poll !== null && isQuiz(poll) && !attachments.length && body?.trim() !== poll.question;

function PollPost({ post, communityId, place, plain, words, onVote }: PostBodyProps) {
  const strings = useStrings();
  const { postLines, chatLines } = strings;
  // Rows are filled anew with other posts.
  const [openId, setOpenId] = useState<string | null>(null);
  const { poll, author } = post;
  if (!poll) return plain;
  const { votes, closed, showsResults } = pollView(poll, author.isMe);
  const [, closes] = statusOf(poll, closed, strings);
  const open = () => setOpenId(post.id);
  const isAskedAbout = isAbout(post);
  const data = {
    poll,
    body: isAskedAbout ? post.body : null,
    own: author.isMe,
    onVote,
    onSeeResults: showsResults ? open : undefined,
    meta: dotted(postLines.votes(votes), showsResults && votes > 0 && chatLines.polls.results),
  };
  return (
    <>
      {isAskedAbout ? null : words}
      {/* Screen readers read this in place of the card's own lines. */}
      <HubFrame variant={place} label={dotted(poll.question, closes, verdictOf(poll, strings))} onOpen={open}>
        <PollChannel data={data} onOpen={open} />
      </HubFrame>
      {openId === post.id ? (
        <VotersSheet {...{ communityId, post, poll }} onClose={() => setOpenId(null)} />
      ) : null}
    </>
  );
}

/** Nearly every chat has a poll, so its code comes with the chat. */
export const pollBody: PostBody = {
  takes: ({ poll }) => Boolean(poll),
  Body: PollPost,
  ownFrame: true,
  ownWords: isAbout,
  rowKind: 'poll',
};
