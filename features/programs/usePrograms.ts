import { useQuery } from '@tanstack/react-query';

import type { CheckinInboxState, ProgramCheckin, ProgramRun } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { checkinInboxQuery, programKeys, programListQuery, programQuery } from '@/core/queries/programReads';

/** Nothing is read while an id is missing. */
type Id = string | null | undefined;

const pathOf = (communityId: Id, programId: Id) => ({
  communityId: communityId ?? '',
  programId: programId ?? '',
});

export const useProgramList = (communityId: Id, enabled = true) =>
  useQuery({ ...programListQuery(communityId ?? ''), enabled: enabled && !!communityId });

export const useProgram = (communityId: Id, programId: Id) =>
  useQuery({
    ...programQuery(communityId ?? '', programId ?? ''),
    enabled: !!communityId && !!programId,
  });

/** Null for a member who has not started. */
export function useProgramProgress(communityId: Id, programId: Id, enabled = true) {
  const path = pathOf(communityId, programId);
  return useQuery({
    queryKey: programKeys.progress(path.communityId, path.programId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/programs/{programId}/progress', { params: { path } }),
      ).catch((error: unknown) => {
        if (error instanceof ApiError && error.status === 404) return null;
        throw error;
      }),
    enabled: enabled && !!communityId && !!programId,
  });
}

export function useMyCheckins(communityId: Id, programId: Id, enabled = true) {
  const path = pathOf(communityId, programId);
  return useQuery({
    queryKey: programKeys.mine(path.communityId, path.programId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/programs/{programId}/checkins/mine', { params: { path } }),
      ),
    enabled: enabled && !!communityId && !!programId,
  });
}

type OfRun = Pick<ProgramRun, 'startedOn'>;

/** Whoever starts over begins with week 1 again. */
export const isOfRun =
  ({ startedOn }: OfRun) =>
  (checkin: OfRun) =>
    checkin.startedOn === startedOn;

export const useRunCheckins = (communityId: Id, programId: Id, run: OfRun) =>
  (useMyCheckins(communityId, programId).data?.checkins ?? []).filter(isOfRun(run));

export const useCheckinInbox = (communityId: Id, state: CheckinInboxState, enabled = true) =>
  useQuery({ ...checkinInboxQuery(communityId ?? '', state), enabled: enabled && !!communityId });

/** One member's: a coach of hundreds answers thousands in a year. */
export const useCheckinsOf = (
  communityId: string,
  state: CheckinInboxState,
  { programId, accountId }: Pick<ProgramCheckin, 'programId' | 'accountId'>,
) => useQuery(checkinInboxQuery(communityId, state, programId, accountId)).data?.checkins ?? [];

export function useCheckin(communityId: Id, checkinId: Id) {
  const path = { communityId: communityId ?? '', checkinId: checkinId ?? '' };
  return useQuery({
    queryKey: programKeys.checkin(path.communityId, path.checkinId),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/checkins/{checkinId}', { params: { path } })),
    enabled: !!communityId && !!checkinId,
  });
}
