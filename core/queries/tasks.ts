import { queryOptions } from '@tanstack/react-query';

import type { TaskFilter } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Every list of tasks, and every single one, lies below it. */
export const tasksKey = (communityId: string) => typedKey('communities', communityId, 'tasks');

export async function fetchTasks(communityId: string, filter: TaskFilter) {
  const params = { path: { communityId }, query: { ...filter, archived: false } };
  return (await answerOf(api.GET('/v1/communities/{communityId}/tasks', { params }))).tasks;
}

export const tasksQuery = (communityId: string, filter: TaskFilter = {}) =>
  queryOptions({
    queryKey: [...tasksKey(communityId), filter.groupId ?? '', filter.batchId ?? ''],
    queryFn: () => fetchTasks(communityId, filter),
    staleTime: 20_000,
  });
