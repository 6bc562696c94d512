import { useQueries, useQuery } from '@tanstack/react-query';

import type { Program } from '@/contract/programs';
import { programProgressQuery, programsQuery } from '@/core/queries/programs';
import { todayInsightsQuery } from '@/core/queries/studio';

import type { MyCommunity } from './MyCommunity';

/** What waits for the team of a community today. */
export const useToday = (communityId?: string | null) =>
  useQuery({ ...todayInsightsQuery(communityId ?? ''), enabled: Boolean(communityId) });

const MOST_ASKED = 6;

/** The first program that the person has begun and neither finished nor stopped, with its day. */
export function runningProgram<P extends Pick<Program, 'days' | 'myProgress'>>(
  communities: readonly MyCommunity[],
  programs: readonly (readonly P[] | undefined)[],
) {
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
  const asked = communities.filter(({ role }) => role !== 'creator').slice(0, MOST_ASKED);
  const reads = useQueries({ queries: asked.map(({ id }) => programsQuery(id)) });
  return runningProgram(
    asked,
    reads.map(({ data }) => data),
  );
}

export const useProgramToday = (communityId: string, programId: string) =>
  useQuery({
    ...programProgressQuery(communityId, programId),
    enabled: communityId !== '' && programId !== '',
  });
