import { useState } from 'react';

import { lazyPart } from '@/core/boot/lazyPart';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';

import { HubFrame } from '../frame/HubFrame';
import type { PostBody, PostBodyProps } from '../PostBody';
import { PollChannel } from './PollCard';
import { isQuiz, pollView } from './pollView';

const VotersSheet = lazyPart(async () => (await import('./VotersSheet')).VotersSheet);

function PollPost({ post, communityId, place, plain, words, onVote }: PostBodyProps) {
  const { postLines, chatLines } = useStrings();
  // Rows are filled anew with other posts.
  const [openId, setOpenId] = useState<string | null>(null);
  const { poll, author } = post;
  if (!poll) return plain;
  const { votes, showsResults } = pollView(poll, author.isMe);
  const open = () => setOpenId(post.id);
  const isAskedAbout = isQuiz(poll) && !post.attachments.length && post.body?.trim() !== poll.question;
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
      <HubFrame variant={place} label={poll.question} onOpen={open}>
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
  rowKind: 'poll',
};
