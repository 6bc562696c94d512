/*
 * Reads, changes and deletes a community's tasks, and reads what was submitted for them. Tasks and
 * submissions have separate key roots: invalidating the tasks reaches a task's own list of
 * submissions, but not the review queues or single submissions. The plain fetch functions hold the
 * requests, and the queries add key and freshness. Changing and deleting send the request without
 * touching the cache, so refreshing is up to the caller.
 */
import { queryOptions } from '@tanstack/react-query';

import type { NewTask, QueueFilter, TaskFilter } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Every list of tasks, and every single one, lies below it. */
export const tasksKey = (communityId: string) => typedKey('communities', communityId, 'tasks');

/**
 * `archived` is sent even when false, and it overrides a field of that name in the filter because
 * it is spread last.
 */
export async function fetchTasks(communityId: string, filter: TaskFilter, archived = false) {
  const params = { path: { communityId }, query: { ...filter, archived } };
  return (await answerOf(api.GET('/v1/communities/{communityId}/tasks', { params }))).tasks;
}

/**
 * Empty strings hold the places of missing ids, so group and batch cannot be confused: `{ batchId:
 * 'b1' }` ends the key in `'', 'b1'`, and `{ groupId: 'b1' }` in `'b1', ''`.
 */
export const tasksQuery = (communityId: string, filter: TaskFilter = {}) =>
  queryOptions({
    queryKey: [...tasksKey(communityId), filter.groupId ?? '', filter.batchId ?? ''],
    queryFn: () => fetchTasks(communityId, filter),
    staleTime: 20_000,
  });

/** They are in no list; who paid for the review of one still gets there. */
export const removedTasksQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...tasksKey(communityId), 'removed'],
    queryFn: () => fetchTasks(communityId, {}, true),
    staleTime: 20_000,
  });

export async function fetchTask(communityId: string, taskId: string) {
  const path = { communityId, taskId };
  return answerOf(api.GET('/v1/communities/{communityId}/tasks/{taskId}', { params: { path } }));
}

/**
 * The part 'one' keeps single tasks apart from the lists below the same root.
 */
export const taskQuery = (communityId: string, taskId: string) =>
  queryOptions({
    queryKey: [...tasksKey(communityId), 'one', taskId],
    queryFn: () => fetchTask(communityId, taskId),
    staleTime: 20_000,
  });

/** So many are read, unless more are asked for. */
export const SENT_MOST = 100;

/**
 * Lengthens a key only above the usual limit: 100 adds nothing, 200 adds `'200'`. The longer read
 * gets its own entry, still below the key of the usual one.
 */
const beyondFirst = (limit: number) => (limit > SENT_MOST ? [String(limit)] : []);

export const taskSubmissionsQuery = (communityId: string, taskId: string, limit = SENT_MOST) =>
  queryOptions({
    queryKey: [...tasksKey(communityId), 'one', taskId, 'submissions', ...beyondFirst(limit)],
    queryFn: async () => {
      const params = { path: { communityId, taskId }, query: { limit } };
      const read = api.GET('/v1/communities/{communityId}/tasks/{taskId}/submissions', { params });
      return (await answerOf(read)).submissions;
    },
    staleTime: 20_000,
  });

/** Every single submission, and every queue of them, lies below it. */
export const submissionsKey = (communityId: string) => typedKey('communities', communityId, 'submissions');

/**
 * Goes stale after 5 seconds, sooner than the lists with their 20.
 */
export const submissionQuery = (communityId: string, submissionId: string) =>
  queryOptions({
    queryKey: [...submissionsKey(communityId), 'one', submissionId],
    queryFn: async () => {
      const path = { communityId, submissionId };
      return answerOf(
        api.GET('/v1/communities/{communityId}/submissions/{submissionId}', { params: { path } }),
      );
    },
    staleTime: 5_000,
  });

/**
 * Without a status the key says 'waiting', while the request leaves the status out. For `{ taskId:
 * 't1' }` the key ends in `'queue', 'waiting', 't1'`, and the request carries `taskId` and a limit
 * of 100.
 */
export const queueQuery = (
  communityId: string,
  { status, late, taskId }: QueueFilter = {},
  limit = SENT_MOST,
) =>
  queryOptions({
    queryKey: [
      ...submissionsKey(communityId),
      'queue',
      late ? 'late' : (status ?? 'waiting'),
      taskId ?? '',
      ...beyondFirst(limit),
    ],
    queryFn: async () => {
      const query = {
        ...(status && { status }),
        ...(late && { late }),
        ...(taskId && { taskId }),
        limit,
      };
      const params = { path: { communityId }, query };
      return answerOf(api.GET('/v1/communities/{communityId}/submissions', { params }));
    },
    staleTime: 20_000,
  });

export const deleteTask = (communityId: string, taskId: string) =>
  answerOf(
    api.DELETE('/v1/communities/{communityId}/tasks/{taskId}', { params: { path: { communityId, taskId } } }),
  );

/** The one way to change a task: its form, its own page, and the batch that it belongs to. */
export const changeTask = (communityId: string, taskId: string, body: Partial<NewTask>) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/tasks/{taskId}', {
      params: { path: { communityId, taskId } },
      body,
    }),
  );
