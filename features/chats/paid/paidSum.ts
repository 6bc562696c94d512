import type { OpenPriority } from '@/contract/directMessage';
import { byText } from '@/core/format/byText';
import { paidPaiseOf } from '@/core/queries/inbox';

type Question = OpenPriority | null;

export function paidSum(questions: readonly Question[]) {
  const open = questions.filter((question) => question !== null);
  return {
    open: open.reduce((sum, { others }) => sum + 1 + (others?.open ?? 0), 0),
    paidPaise: open.reduce((sum, question) => sum + paidPaiseOf(question), 0),
  };
}

/** The question that lapses first comes first; those without a deadline come last. */
export const byDeadline = (a: Question, b: Question) =>
  byText(a?.replyWindowEndsAt ?? '9999', b?.replyWindowEndsAt ?? '9999');
