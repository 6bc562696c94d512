import type { Submission, SubmissionStatus } from '@/contract/tasks';
import type { AnswerOf } from '../frame/AnswerOf';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { opensFiles } from '../uploads/storedAssets';
import { mayManage, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { nameOfChild } from './childrenIn';
import { type StoredSubmission, type StoredTask, tasksOf } from './storedTasks';
import { isReviewPaid, reviewsWork, staffsTask, tasksHere, taskView } from './taskView';

const isBack = ({ status }: StoredSubmission) => status === 'returned' || status === 'resubmit';

/** What a reviewer has written so far is for the team, until the work goes back. */
const UNSEEN = { notes: [], rubricScores: null, score: null, note: null, markedUploadId: null };

/** Sent work as the one who sent it may read it. */
export const asItsSender = (sent: StoredSubmission): StoredSubmission =>
  isBack(sent) ? sent : { ...sent, ...UNSEEN };

/**
 * Takes somebody's work out of tasks: text, link and files, with the marked copy. What was said about it stays; what
 * still waits for its review goes altogether.
 */
export function forgetWork(tasks: StoredTask[], isTheirs: (sent: StoredSubmission) => boolean) {
  for (const task of tasks) {
    task.submissions = task.submissions.filter((sent) => isBack(sent) || !isTheirs(sent));
    for (const sent of task.submissions.filter(isTheirs))
      Object.assign(sent, {
        uploadId: null,
        moreUploadIds: undefined,
        linkUrl: null,
        body: null,
        markedUploadId: null,
      });
  }
}

/** By the day that holds now: it may have been put off since. */
const isLate = ({ dueAt }: StoredTask, { late, createdAt }: StoredSubmission) =>
  late && dueAt !== null && createdAt > dueAt;

export function submissionView(
  world: World,
  community: StoredCommunity,
  task: StoredTask,
  submission: StoredSubmission,
  me: Person,
): AnswerOf<StoredSubmission, Submission> {
  // Nobody gives back their own work.
  const reviews = submission.personId !== me.id && reviewsWork(community, task, me.id);
  const { personId, ...sent } = reviews ? submission : asItsSender(submission);
  const { displayName, avatarKey } = personBy(world, personId);
  return {
    ...sent,
    late: isLate(task, submission),
    ...(!reviews && { asSender: true }),
    taskId: task.id,
    taskTitle: task.title,
    rubric: task.rubric,
    maxScore: task.maxScore,
    // Work that still waits after its money went back is read for nothing.
    paidReview: task.productId !== null && (isBack(submission) || isReviewPaid(community, task, personId)),
    memberName: displayName,
    alias: membershipOf(community, personId)?.alias ?? displayName,
    memberAvatarKey: avatarKey,
    participantName: nameOfChild(community, submission.placeId),
  };
}

const sentFor = (tasks: StoredTask[]) =>
  tasks.flatMap((task) => task.submissions.map((submission) => ({ task, submission })));

const allOf = (community: StoredCommunity) => sentFor(tasksOf(community));

on('GET /v1/communities/{communityId}/tasks/{taskId}/submissions', ({ world, me, path, query }) => {
  const { community, tasks } = tasksHere(world, me, path.communityId);
  const task = tasks.find(({ id }) => id === path.taskId);
  const seesAll = !!task && staffsTask(community, task, me.id);
  const sent = (task?.submissions ?? []).filter(({ personId }) => seesAll || personId === me.id);
  if (!task || (!seesAll && sent.length === 0 && !taskView(community, task, me.id)))
    return refuse(404, 'task.not_found', 'This task does not exist');
  return {
    submissions: sent
      .toReversed()
      .slice(0, Number(query.limit) || 100)
      .map((submission) => submissionView(world, community, task, submission, me)),
  };
});

const STATUSES = ['submitted', 'reviewing', 'returned'] as const satisfies SubmissionStatus[];

/** Work that was asked for again has gone back as well. */
const standsUnder = (sent: StoredSubmission) => (isBack(sent) ? 'returned' : sent.status);

on('GET /v1/communities/{communityId}/submissions', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'submissions.review');
  const all = allOf(community).filter(
    ({ task }) => (!query.taskId || task.id === query.taskId) && reviewsWork(community, task, me.id),
  );
  const waitsLate = ({ task, submission }: (typeof all)[number]) =>
    isLate(task, submission) && !isBack(submission);
  const onlyLate = query.late === 'true';
  const limit = Number(query.limit) || 100;
  const wanted = query.status ?? (onlyLate ? undefined : 'submitted');
  const counted = Object.fromEntries(
    STATUSES.map((status) => [
      status,
      all.filter(({ submission }) => standsUnder(submission) === status).length,
    ]),
  ) as Record<(typeof STATUSES)[number], number>;
  const inOrder = all
    .filter((sent) => (!wanted || standsUnder(sent.submission) === wanted) && (!onlyLate || waitsLate(sent)))
    .toSorted((a, b) => a.submission.createdAt.localeCompare(b.submission.createdAt));
  const isPaid = ({ task, submission }: (typeof all)[number]) =>
    isReviewPaid(community, task, submission.personId);
  const paidFirst = [...inOrder.filter(isPaid), ...inOrder.filter((sent) => !isPaid(sent))];
  return {
    // Who has paid comes first, then who has waited longest; of what was given back, the newest.
    submissions: (wanted === 'returned' ? inOrder.toReversed() : paidFirst)
      .slice(0, limit)
      .map(({ task, submission }) => submissionView(world, community, task, submission, me)),
    counts: { ...counted, late: all.filter(waitsLate).length },
  };
});

on('GET /v1/communities/{communityId}/submissions/{submissionId}', ({ world, me, path }) => {
  const { community, tasks } = tasksHere(world, me, path.communityId);
  const found = sentFor(tasks).find(({ submission }) => submission.id === path.submissionId);
  if (!found || (found.submission.personId !== me.id && !reviewsWork(community, found.task, me.id)))
    return refuse(404, 'submission.not_found', 'This work does not exist');
  return submissionView(world, community, found.task, found.submission, me);
});

/** Sent work is for its sender and the reviewers; what they add to it, for its sender too, once it is back. */
opensFiles.push((world, personId, { id }) =>
  world.communities.some((community) =>
    allOf(community).some(({ task, submission }) => {
      const isSender = submission.personId === personId;
      if (!isSender && !reviewsWork(community, task, personId)) return false;
      const added = [submission.markedUploadId, ...submission.notes.map(({ voice }) => voice?.uploadId)];
      const work = [submission.uploadId, ...(submission.moreUploadIds ?? [])];
      return work.includes(id) || ((!isSender || isBack(submission)) && added.includes(id));
    }),
  ),
);
