/*
 * Puts the facts of one sent work into a single line, by the first rule that fits: paid and
 * waiting, then late, then its try and age.
 */
import type { Submission } from '@/contract/tasks';
import { agoWords } from '@/core/format/agoWords';
import { dotted } from '@/core/format/dotted';
import type { Strings } from '@/strings/Strings';

type Sent = Pick<Submission, 'paidReview' | 'status' | 'taskTitle' | 'late' | 'attempt' | 'createdAt'>;

/** What a row of the queue says about sent work. */
export function queueLine(
  { paidReview, status, taskTitle, late, attempt, createdAt }: Sent,
  strings: Strings,
  now?: number,
) {
  const { review } = strings.tasks;
  if (paidReview && status === 'submitted') return dotted(taskTitle, review.paid);
  if (late) return dotted(taskTitle, review.sentLate);
  // A first try passes false in the middle place, while attempt 2 passes `nthTry(2)`.
  return dotted(taskTitle, attempt > 1 && review.nthTry(attempt), agoWords(createdAt, strings, now));
}
