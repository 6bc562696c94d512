import type { MessagePoll } from '@/contract/groupMessage';

import { textHash } from '@/core/format/textHash';

export interface PollOption {
  /** The number to vote for. */
  at: number;
  text: string;
  /** Its share of all votes, in whole percent. */
  percent: number;
  mine: boolean;
  leads: boolean;
  /** Once results show in a quiz: right, or picked and wrong. */
  verdict: 'right' | 'wrong' | null;
}

/** The right answer of a quiz is written first: it must not stand there. The order is the same on all phones. */
function orderOf({ question, options, correctOption }: MessagePoll) {
  const order = [...options.keys()];
  if (correctOption === null) return order;
  const place = (at: number) => textHash(`${options[at]} ${question}`);
  return order.toSorted((a, b) => place(a) - place(b));
}

/** A poll as it is drawn: how it stands shows once one has voted, or when it is over. */
export function pollView(poll: MessagePoll, own: boolean, now: number = Date.now()) {
  const { options, counts, myVotes, closesAt, correctOption } = poll;
  const votes = counts.reduce((sum, count) => sum + count, 0);
  const closed = Boolean(closesAt) && Date.parse(closesAt ?? '') <= now;
  const open = closed || own || myVotes.length > 0;
  const most = Math.max(0, ...counts);
  return {
    votes,
    closed,
    open,
    options: orderOf(poll).map((at): PollOption => {
      const text = options[at]!;
      const count = counts[at] ?? 0;
      const mine = myVotes.includes(at);
      const isQuiz = open && correctOption !== null;
      return {
        at,
        text,
        mine,
        percent: votes ? Math.round((count / votes) * 100) : 0,
        leads: count > 0 && count === most,
        verdict: !isQuiz ? null : at === correctOption ? 'right' : mine ? 'wrong' : null,
      };
    }),
  };
}
