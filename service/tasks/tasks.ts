import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { opensFiles } from '../uploads/storedAssets';
import { hasCome } from '../frame/indiaDays';
import { type StoredTask, tasksOf } from './storedTasks';
import { tasksHere, taskView } from './taskView';

/*
 * Homework and reviews:
 *
 * 1. A payment for a review is for one piece of work.
 * 2. Another try that was asked for is free, and once the work is given back, the review can be bought again.
 * 3. Work whose money went back waits like any other.
 * 4. Each child of a parent hands in their own work, and so does the parent.
 * 5. Whoever was late for a day that was put off since is in time.
 */

/** What is due next stands first, then what has no day; what is past stands last. The newest of both is on top. */
function inOrder(tasks: StoredTask[]) {
  const byDay = tasks.toSorted((a, b) => (a.dueAt ?? '').localeCompare(b.dueAt ?? ''));
  const ahead = byDay.filter(({ dueAt }) => dueAt && !hasCome(dueAt));
  const open = tasks.filter(({ dueAt }) => !dueAt);
  const past = byDay.filter(({ dueAt }) => hasCome(dueAt));
  return [...ahead, ...open.toReversed(), ...past.toReversed()];
}

on('GET /v1/communities/{communityId}/tasks', ({ world, me, path, query }) => {
  const { community, tasks: here } = tasksHere(world, me, path.communityId);
  const tasks = here
    .filter((task) =>
      (['groupId', 'batchId', 'kind'] as const).every((by) => !query[by] || task[by] === query[by]),
    )
    .filter(({ archivedAt }) => !!archivedAt === (query.archived === 'true'));
  return { tasks: inOrder(tasks).flatMap((task) => taskView(community, task, me.id, true) ?? []) };
});

on('GET /v1/communities/{communityId}/tasks/{taskId}', ({ world, me, path }) => {
  const { community, tasks } = tasksHere(world, me, path.communityId);
  const task = tasks.find(({ id }) => id === path.taskId);
  return (
    (task && taskView(community, task, me.id)) ?? refuse(404, 'task.not_found', 'This task does not exist')
  );
});

// The film of an example is for those whom the task is set for.
opensFiles.push((world, personId, { id }) =>
  world.communities.some((community) =>
    tasksOf(community).some((task) => task.demo?.uploadId === id && taskView(community, task, personId)),
  ),
);
