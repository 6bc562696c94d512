/*
 * Sends a warning and, if its answer gets lost, compares the member's strikes with those read
 * beforehand.
 */
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';

import { changeMember } from './changeMember';

/** Warns once: after a lost answer the member's strikes tell whether the warning went out. */
export async function warnMember(
  communityId: string,
  membershipId: string,
  reason: string,
  messageId?: string,
) {
  const strikes = async () => {
    const params = { path: { communityId, membershipId } };
    return (
      await answerOf(api.GET('/v1/communities/{communityId}/members/{membershipId}/summary', { params }))
    ).strikes;
  };
  // Has to come before the warning; if this read fails, nothing is sent.
  const before = await strikes();
  try {
    await changeMember(communityId, membershipId, 'warn', { reason, messageId });
  } catch (error) {
    // With 1 before and 2 now, the warning counts as sent. A failed second read falls back to
    // `before`, so that the first error is thrown.
    const now = isUnclear(error) ? await strikes().catch(() => before) : before;
    if (now === before) throw error;
  }
}
