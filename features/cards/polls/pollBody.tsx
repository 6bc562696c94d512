import type { PostBody, PostBodyProps } from '../PostBody';
import { PostPoll } from './PostPoll';

const Poll = ({ post: { poll, author }, plain, onVote }: PostBodyProps) => (
  <>
    {plain}
    {poll ? <PostPoll poll={poll} own={author.isMe} onVote={onVote} /> : null}
  </>
);

/** Nearly every chat has a poll, so its code comes with the chat. */
export const pollBody: PostBody = {
  takes: ({ poll }) => Boolean(poll),
  Body: Poll,
  ownFrame: false,
  rowKind: 'poll',
};
