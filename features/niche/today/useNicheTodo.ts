import { useQuery } from '@tanstack/react-query';

import type { Community } from '@/contract/community';
import { tasksQuery } from '@/core/queries/tasks';
import { useCheckinInbox } from '@/features/programs/usePrograms';

/** How much of what members sent waits for the team: tasks to review, or check-ins to answer. */
export function useNicheTodo({ id, niche }: Pick<Community, 'id' | 'niche'>) {
  const setsTasks = niche === 'coding_skills' || niche === 'languages';
  const tasks = useQuery({ ...tasksQuery(id), enabled: setsTasks }).data;
  const inbox = useCheckinInbox(niche === 'health_nutrition' ? id : null, 'awaiting').data;
  // A read that is off still gives what another page left in the cache.
  const toReview = setsTasks ? (tasks ?? []).reduce((sum, task) => sum + (task.toReviewCount ?? 0), 0) : 0;
  return toReview + (inbox?.counts.awaiting ?? 0);
}
