import type { MemberAction } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** Mutes, warns, removes or bans somebody, or takes that back. */
export const changeMember = (
  communityId: string,
  membershipId: string,
  action: MemberAction['action'],
  { hours = 24, ...more }: Partial<Omit<MemberAction, 'action'>> = {},
) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/members/{membershipId}', {
      params: { path: { communityId, membershipId } },
      body: { action, hours, ...more },
    }),
  );
