import { type QueryClient, queryOptions } from '@tanstack/react-query';

import type { CheckinInboxState, Program, ProgramDetail } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

import { programsKey as all } from './programs';
import { planKey } from './whatsOn';

// The reads of the program pages. The two that the first page needs stand apart, in `programs.ts`.

export const programKeys = {
  all,
  list: (communityId: string) => typedKey<Program[]>(all(communityId), 'list'),
  detail: (communityId: string, programId: string) =>
    typedKey<ProgramDetail>(all(communityId), 'detail', programId),
  progress: (communityId: string, programId: string) => [...all(communityId), 'progress', programId] as const,
  mine: (communityId: string, programId: string) =>
    [...all(communityId), 'checkins-mine', programId] as const,
  inbox: (communityId: string, state: CheckinInboxState) => [...all(communityId), 'inbox', state] as const,
  checkin: (communityId: string, checkinId: string) => [...all(communityId), 'checkin', checkinId] as const,
};

export function invalidatePrograms(client: QueryClient, communityId: string) {
  // Home has the day of each program that one follows.
  void client.invalidateQueries({ queryKey: planKey });
  return client.invalidateQueries({ queryKey: all(communityId) });
}

export const programListQuery = (communityId: string) =>
  queryOptions({
    queryKey: programKeys.list(communityId),
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/programs', { params: { path: { communityId } } }),
        )
      ).programs,
  });

/** What members told their coach; of one program, or of all. */
export const checkinInboxQuery = (
  communityId: string,
  state: CheckinInboxState,
  programId?: string | null,
  accountId?: string,
) =>
  queryOptions({
    queryKey: [...programKeys.inbox(communityId, state), programId || 'all', accountId ?? 'all'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/checkins', {
          params: {
            path: { communityId },
            query: { state, ...(programId && { programId }), ...(accountId && { accountId }) },
          },
        }),
      ),
  });

export const programQuery = (communityId: string, programId: string) =>
  queryOptions({
    queryKey: programKeys.detail(communityId, programId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/programs/{programId}', {
          params: { path: { communityId, programId } },
        }),
      ),
  });
