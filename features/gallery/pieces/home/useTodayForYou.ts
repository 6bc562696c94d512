/*
 * Finds the program a person is following now and reads the progress of a single program.
 * useTodayForYou queries the programs of a few communities and hands the answers to
 * runningProgram, a plain function that can be tested without React. useProgramToday is a separate
 * read with its own cache entry.
 */
import { queryOptions, useQueries, useQuery } from '@tanstack/react-query';

import type { Program } from '@/contract/programs';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { programsKey, programsQuery } from '@/core/queries/programs';

const MOST_ASKED = 6;

/**
 * The key starts with programsKey, so invalidating by that prefix reaches the progress too. An
 * answer counts as fresh for 60 seconds.
 */
const programProgressQuery = (communityId: string, programId: string) =>
  queryOptions({
    queryKey: [...programsKey(communityId), programId, 'progress'],
    staleTime: 60_000,
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/programs/{programId}/progress', {
          params: { path: { communityId, programId } },
        }),
      ),
  });

/** The first program that the person has begun and neither finished nor stopped, with its day. */
export function runningProgram<P extends Pick<Program, 'days' | 'myProgress'>>(
  communities: readonly MyCommunity[],
  programs: readonly (readonly P[] | undefined)[],
) {
  // The two lists are matched by index, and the order of communities decides which program wins. A
  // list that is still undefined is skipped, so the result can change as answers arrive.
  for (const [at, community] of communities.entries()) {
    const program = programs[at]?.find(
      ({ myProgress }) => myProgress && !myProgress.completedAt && !myProgress.stoppedAt,
    );
    if (program) return { community, program, day: Math.min(program.myProgress!.currentDay, program.days) };
  }
  return null;
}

/** The program that the person follows today, in one of the communities that others run. */
export function useTodayForYou(communities: readonly MyCommunity[]) {
  // Filtering before slicing keeps the person's own communities from using up the six places. The
  // result must be read against asked, not communities, or the indexes would no longer match the
  // queries.
  const asked = communities.filter(({ role }) => role !== 'creator').slice(0, MOST_ASKED);
  const reads = useQueries({ queries: asked.map(({ id }) => programsQuery(id)) });
  return runningProgram(
    asked,
    reads.map(({ data }) => data),
  );
}

/**
 * An empty id holds the request back, so callers can use the hook before they know both ids.
 */
export const useProgramToday = (communityId: string, programId: string) =>
  useQuery({
    ...programProgressQuery(communityId, programId),
    enabled: communityId !== '' && programId !== '',
  });
