import type { JoinOutcome } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

const WISH = { acceptRules: true, sourceChannel: 'share' } as const;

/** The community that an invite belongs to; nothing for an unknown one. */
export async function inviteCommunity(code: string): Promise<string | undefined> {
  const { data } = await api.GET('/v1/join/{code}', { params: { path: { code } } });
  return data?.community.id;
}

/** Joins through the sharer's invite, where that is one to the same community. */
async function joinByInvite(communityId: string, code: string | undefined) {
  if (!code || (await inviteCommunity(code)) !== communityId) return undefined;
  const { data } = await api.POST('/v1/join/{code}', { params: { path: { code } }, body: WISH });
  return data?.communityId === communityId ? data : undefined;
}

/** What became of the wish to join the community of a shared thing. A refusal is thrown. */
export async function joinForItem(
  communityId: string,
  code?: string,
): Promise<JoinOutcome & { in: boolean }> {
  const invited = await joinByInvite(communityId, code);
  if (invited)
    return { ...invited, in: invited.outcome === 'joined' || invited.outcome === 'already_member' };
  const params = { path: { communityId } };
  const answer = await answerOf(api.POST('/v1/communities/{communityId}/join', { params, body: WISH }));
  return { ...answer, in: answer.outcome === 'joined' };
}

/** True when the person is in now, and the thing may be opened. */
export const joinItemCommunity = async (communityId: string, code?: string) =>
  (await joinForItem(communityId, code)).in;
