import type { MemberAction } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** Mutes, warns, removes or bans somebody, or takes that back. */
export const changeMember = (
  communityId: string,
  membershipId: string,
  action: MemberAction['action'],
  { hours = 24, reason }: Partial<Pick<MemberAction, 'hours' | 'reason'>> = {},
) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/members/{membershipId}', {
      params: { path: { communityId, membershipId } },
      body: { action, hours, ...(reason !== undefined && { reason }) },
    }),
  );
