import type { MessagePoll } from '@/contract/groupMessage';
import { platformTime } from '@/core/clock/platformTime';
import { textHash } from '@/core/format/textHash';

export type QuizMark = 'right' | 'wrong' | 'other';

export interface PollOption {
  /** The number to vote for. */
  at: number;
  text: string;
  count: number;
  /** Of all votes, from 0 to 1. */
  share: number;
  percent: string;
  mine: boolean;
  /** These two only once results show. */
  leads: boolean;
  mark: QuizMark | null;
}

type Answers = Pick<MessagePoll, 'correctOption' | 'myVotes'>;

export const isQuiz = ({ correctOption }: Answers) => typeof correctOption === 'number';

export function quizMark(poll: Answers, option: number): QuizMark | null {
  if (!isQuiz(poll)) return null;
  if (option === poll.correctOption) return 'right';
  return poll.myVotes.includes(option) ? 'wrong' : 'other';
}

export function quizVerdict(poll: Answers) {
  if (!isQuiz(poll) || !poll.myVotes.length) return null;
  return poll.myVotes.some((option) => option === poll.correctOption) ? 'right' : 'wrong';
}

/**
 * Many write the right answer of a quiz first: it must not always stand there. The order is the same on all phones. Any
 * other order is its author's own, with "All of these" at the end.
 */
function orderOf(poll: MessagePoll) {
  const order = [...poll.options.keys()];
  if (poll.correctOption !== 0) return order;
  const place = (at: number) => textHash(`${poll.options[at]} ${poll.question}`);
  return order.toSorted((a, b) => place(a) - place(b));
}

/** A poll as it is drawn. How it stands shows to its author, to who has voted, and to all once it is over. */
export function pollView(poll: MessagePoll, own: boolean, now = platformTime()) {
  const { options, counts, myVotes, closesAt } = poll;
  const votes = counts.reduce((sum, count) => sum + count, 0);
  const closed = Date.parse(closesAt ?? '') <= now;
  const showsResults = closed || own || myVotes.length > 0;
  const most = Math.max(0, ...counts);
  return {
    votes,
    closed,
    showsResults,
    /** Who has seen the right answer cannot change theirs. */
    locked: closed || quizVerdict(poll) !== null,
    options: orderOf(poll).map((at): PollOption => {
      const count = counts[at] ?? 0;
      return {
        at,
        text: options[at]!,
        count,
        share: votes ? count / votes : 0,
        percent: `${votes ? Math.round((count * 100) / votes) : 0}%`,
        mine: myVotes.includes(at),
        leads: showsResults && count > 0 && count === most,
        mark: showsResults ? quizMark(poll, at) : null,
      };
    }),
  };
}
