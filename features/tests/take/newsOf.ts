import type { TestAttempt, TestDetail } from '@/contract/tests';

/** Since a running attempt was read: when a question was corrected last, or its new end where its teacher added time. */
export function newsOf(test: TestDetail | undefined, { id, serverNow, endsAt }: TestAttempt) {
  if (test?.correctedAt && test.correctedAt > serverNow) return test.correctedAt;
  const end = test?.myAttempts.find((attempt) => attempt.id === id)?.endsAt;
  return end && endsAt && end > endsAt ? end : null;
}
