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

/** Whole percents that add up to 100: what rounding down leaves over goes to those who lost most by it. */
function percentsOf(counts: readonly number[], votes: number) {
  if (!votes) return [];
  const percents = counts.map((count) => Math.floor((count * 100) / votes));
  const left = 100 - percents.reduce((sum, percent) => sum + percent, 0);
  const lost = (at: number) => (counts[at]! * 100) % votes;
  const raised = [...counts.keys()].toSorted((a, b) => lost(b) - lost(a)).slice(0, left);
  return percents.map((percent, at) => (raised.includes(at) ? percent + 1 : percent));
}

/** A poll as it is drawn: how it stands shows once one has voted, or when it is over. */
export function pollView(poll: MessagePoll, own: boolean, now: number = Date.now()) {
  const { options, counts, myVotes, closesAt, correctOption } = poll;
  const votes = counts.reduce((sum, count) => sum + count, 0);
  const closed = Boolean(closesAt) && Date.parse(closesAt ?? '') <= now;
  const open = closed || own || myVotes.length > 0;
  const percents = percentsOf(counts, votes);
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
        percent: percents[at] ?? 0,
        leads: count > 0 && count === most,
        verdict: !isQuiz ? null : at === correctOption ? 'right' : mine ? 'wrong' : null,
      };
    }),
  };
}
