import { useQuery } from '@tanstack/react-query';

import type { BatchSession, SessionsWhen } from '@/contract/batches';
import type { TaskFilter } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { platformTime } from '@/core/clock/platformTime';
import { shouldRetry } from '@/core/cache/retry';
import { batchesKey, batchesQuery, batchKey, batchQuery, problemsKey } from '@/core/queries/batches';
import { fetchTasks, tasksKey } from '@/core/queries/tasks';

const BATCH = '/v1/communities/{communityId}/batches/{batchId}';

export const useBatches = (communityId: string | null | undefined, enabled = true) =>
  useQuery({ ...batchesQuery(communityId ?? ''), enabled: enabled && !!communityId });

export const useBatch = (communityId: string, batchId: string, enabled = true) =>
  useQuery({ ...batchQuery(communityId, batchId), enabled });

const DAY_MS = 86_400_000;

/** A page that waits for a class reads again when its doors open. */
function untilDoors(sessions: readonly BatchSession[] = []) {
  const now = platformTime();
  const waits = sessions
    .filter(({ cancelledAt }) => !cancelledAt)
    .map(({ joinOpensAt }) => Date.parse(joinOpensAt) + 2000 - now)
    .filter((wait) => wait > 0 && wait < DAY_MS);
  return waits.length > 0 && Math.min(...waits);
}

export const useBatchSessions = (
  communityId: string,
  batchId: string,
  when: SessionsWhen = 'upcoming',
  limit = 30,
  enabled = true,
) =>
  useQuery({
    queryKey: [...batchKey(communityId, batchId), 'sessions', when, limit],
    queryFn: async () => {
      const params = { path: { communityId, batchId }, query: { when, limit } };
      return (await answerOf(api.GET(`${BATCH}/sessions`, { params }))).sessions;
    },
    enabled: enabled && communityId !== '' && batchId !== '',
    refetchInterval: ({ state }) => untilDoors(state.data),
  });

export const useMyAttendance = (communityId: string, batchId: string, enabled: boolean) =>
  useQuery({
    queryKey: [...batchKey(communityId, batchId), 'attendance', 'mine'],
    queryFn: async () =>
      (await answerOf(api.GET(`${BATCH}/attendance/mine`, { params: { path: { communityId, batchId } } })))
        .places,
    enabled,
  });

export const useRoster = (communityId: string, batchId: string) =>
  useQuery({
    queryKey: [...batchKey(communityId, batchId), 'roster'],
    queryFn: () => answerOf(api.GET(`${BATCH}/members`, { params: { path: { communityId, batchId } } })),
  });

export const useAttendanceSheet = (communityId: string, batchId: string) =>
  useQuery({
    queryKey: [...batchKey(communityId, batchId), 'attendance', 'sheet'],
    queryFn: () => answerOf(api.GET(`${BATCH}/attendance`, { params: { path: { communityId, batchId } } })),
  });

/** Of all my batches in the community. */
export const useMyFees = (communityId: string, enabled = true) =>
  useQuery({
    queryKey: [...batchesKey(communityId), 'fees', 'mine'],
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/batch-fees/mine', { params: { path: { communityId } } }),
        )
      ).fees,
    enabled,
  });

/** The batch's tasks, then those of its chat. What somebody may not read is left out. */
export const useBatchTasks = (
  communityId: string,
  batchId: string,
  enabled: boolean,
  groupId?: string | null,
) =>
  useQuery({
    queryKey: [...tasksKey(communityId), { batchId, groupId: groupId ?? null }],
    queryFn: async () => {
      const filters: TaskFilter[] = groupId ? [{ batchId }, { groupId }] : [{ batchId }];
      const readable = (filter: TaskFilter) =>
        fetchTasks(communityId, filter).catch((error: unknown) => {
          if (shouldRetry(0, error)) throw error;
          return [];
        });
      const tasks = (await Promise.all(filters.map(readable))).flat();
      return tasks.filter((task, at) => tasks.findIndex(({ id }) => id === task.id) === at);
    },
    enabled,
  });

export const fetchProblems = (communityId: string, batchId: string) =>
  answerOf(api.GET(`${BATCH}/problems`, { params: { path: { communityId, batchId } } }));

export const useBatchProblems = (communityId: string, batchId: string, enabled = true) =>
  useQuery({
    queryKey: problemsKey(communityId, batchId),
    queryFn: () => fetchProblems(communityId, batchId),
    enabled: enabled && batchId !== '',
    retry: false,
  });
