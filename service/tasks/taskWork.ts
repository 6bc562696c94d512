import type {
  NewSubmission,
  ReviewNote,
  SubmissionScore,
  SubmissionStatus,
  WorkMedium,
} from '@/contract/tasks';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { productsOf } from '../market/storedProducts';
import { notify } from '../people/notifications';
import { assetBy } from '../uploads/storedAssets';
import { mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { lastTry, nameOfChild, seatsIn } from './childrenIn';
import { hasCome } from '../frame/indiaDays';
import { type StoredSubmission, type StoredTask, tasksOf } from './storedTasks';
import { forgetWork, submissionView } from './submissions';
import { isOwed, owedTo, reviewsWork, tasksHere, taskView } from './taskView';
import { tellReviewers } from './tellReviewers';

const TASK = '/v1/communities/{communityId}/tasks/{taskId}';
const SUBMISSION = '/v1/communities/{communityId}/submissions/{submissionId}';

function myTask(world: World, me: Person, path: { communityId: string; taskId: string }) {
  const { community, tasks } = tasksHere(world, me, path.communityId);
  const task = tasks.find(({ id }) => id === path.taskId);
  if (!task || !taskView(community, task, me.id))
    return refuse(404, 'task.not_found', 'This task does not exist');
  return { community, task };
}

function mediumOf(mimeType: string): WorkMedium {
  const [kind = ''] = mimeType.split('/');
  return kind === 'video' || kind === 'audio' || kind === 'image' ? kind : 'file';
}

const isLink = (url: string) => URL.canParse(url) && new URL(url).protocol === 'https:';

const MOST_PAGES = 20;

/** An answer on paper has a photo for each page. */
function morePages(world: World, me: Person, { moreUploadIds }: NewSubmission, medium: WorkMedium) {
  if (!moreUploadIds?.length) return {};
  const isPage = (id: string) => {
    const file = assetBy(world, id);
    return file?.ownerId === me.id && mediumOf(file.mimeType) === 'image';
  };
  const arePages = medium === 'image' && moreUploadIds.length < MOST_PAGES && moreUploadIds.every(isPage);
  return arePages ? { moreUploadIds } : refuseFields({ path: ['moreUploadIds'], code: 'invalid_value' });
}

function workOf(
  world: World,
  me: Person,
  { accepts }: StoredTask,
  sent: NewSubmission,
): Partial<StoredSubmission> {
  const { uploadId, linkUrl } = sent;
  if (!uploadId === !linkUrl) return refuseFields({ path: ['uploadId'], code: 'invalid_value' });
  if (linkUrl) {
    if (!accepts.includes('link') || !isLink(linkUrl))
      refuseFields({ path: ['linkUrl'], code: 'invalid_value' });
    return { medium: 'link', linkUrl };
  }
  const file = assetBy(world, uploadId!);
  if (file?.ownerId !== me.id) return refuse(404, 'asset.not_found', 'File not found');
  const medium = mediumOf(file.mimeType);
  if (!accepts.includes(medium)) refuseFields({ path: ['uploadId'], code: 'invalid_value' });
  const durationMs = sent.durationMs === undefined ? null : checkWhole(sent, 'durationMs', { min: 1 });
  return { medium, uploadId: file.id, durationMs, ...morePages(world, me, sent, medium) };
}

on(`POST ${TASK}/submissions`, ({ world, me, path, body }) => {
  const { community, task } = myTask(world, me, path);
  const seats = seatsIn(community, task, me.id);
  // Also where there is one seat alone: another one may follow.
  const { placeId = seats[0]?.placeId } = body ?? {};
  const seat = seats.find((each) => each.placeId === placeId);
  if (placeId !== undefined && !seat) refuse(403, 'batch.not_in', 'Only those in the batch can open this');
  const last = lastTry(community, task, me.id, seat);
  const isPaid = isOwed(community, task, me.id);
  // A review that was paid for is still given.
  if (!task.publishedAt || (task.archivedAt && !isPaid))
    refuse(409, 'task.closed', 'This task takes no more work');
  if (last && last.status !== 'returned' && last.status !== 'resubmit')
    refuse(409, 'submissions.waiting', 'Your work is there and waits for its review');
  if (task.productId && !isPaid) refuse(402, 'submissions.unpaid', 'Pay for the review first');
  const submission = keep<StoredSubmission>(task.submissions, {
    id: nextId(),
    personId: me.id,
    status: 'submitted',
    attempt: (last?.attempt ?? 0) + 1,
    // What a reviewer asks for once more has no day of its own.
    late: hasCome(task.dueAt) && last?.status !== 'resubmit',
    createdAt: new Date().toISOString(),
    medium: 'file',
    uploadId: null,
    linkUrl: null,
    durationMs: null,
    notes: [],
    rubricScores: null,
    score: null,
    note: null,
    markedUploadId: null,
    ...(placeId && { placeId }),
    ...workOf(world, me, task, body ?? {}),
    body: body.body === undefined ? null : checkText(body, 'body', { min: 0, max: 2000 }) || null,
  });
  tellReviewers(world, community, task, submission);
  return submissionView(world, community, task, submission, me);
});

/** Whoever picked the wrong film takes it out again, but for the time in which it is being looked at. */
on(`DELETE ${SUBMISSION}`, ({ world, me, path }) => {
  const { tasks } = tasksHere(world, me, path.communityId);
  const isIt = ({ id, personId }: StoredSubmission) => id === path.submissionId && personId === me.id;
  if (tasks.some(({ submissions }) => submissions.find(isIt)?.status === 'reviewing'))
    refuse(409, 'submissions.waiting', 'Your work is being looked at');
  forgetWork(tasks, isIt);
  return { ok: true };
});

function underReview(world: World, me: Person, path: { communityId: string; submissionId: string }) {
  const community = mayManage(world, me, path.communityId, 'submissions.review');
  for (const task of tasksOf(community)) {
    const submission = task.submissions.find(({ id }) => id === path.submissionId);
    if (submission && reviewsWork(community, task, me.id)) return { community, task, submission };
  }
  return refuse(404, 'submission.not_found', 'This work does not exist');
}

on(`POST ${SUBMISSION}/notes`, ({ world, me, path, body }) => {
  const { community, task, submission } = underReview(world, me, path);
  const note: ReviewNote = { id: nextId(), atMs: null, body: '' };
  if ('voiceUploadId' in body) {
    if (assetBy(world, checkText(body, 'voiceUploadId'))?.ownerId !== me.id)
      refuse(404, 'asset.not_found', 'File not found');
    note.voice = {
      uploadId: body.voiceUploadId,
      durationMs: checkWhole(body, 'voiceDurationMs', { min: 1 }),
    };
  } else {
    note.body = checkText(body, 'body', { max: 2000 });
    if (body.atMs !== undefined) note.atMs = checkWhole(body, 'atMs');
  }
  submission.notes.push(note);
  if (submission.status === 'submitted') submission.status = 'reviewing';
  return submissionView(world, community, task, submission, me);
});

on(`DELETE ${SUBMISSION}/notes/{noteId}`, ({ world, me, path }) => {
  const { community, task, submission } = underReview(world, me, path);
  submission.notes = submission.notes.filter(({ id }) => id !== path.noteId);
  return submissionView(world, community, task, submission, me);
});

const STATUSES: readonly SubmissionStatus[] = ['submitted', 'reviewing', 'returned', 'resubmit'];

function scoresOf({ rubric, maxScore }: StoredTask, sent: SubmissionScore): Partial<StoredSubmission> {
  if (rubric.length > 0) {
    const given = sent.rubricScores ?? [];
    const isRight =
      given.length === rubric.length &&
      given.every((points, at) => Number.isInteger(points) && points >= 0 && points <= rubric[at]!.maxPoints);
    return isRight
      ? { rubricScores: given }
      : refuseFields({ path: ['rubricScores'], code: 'invalid_value' });
  }
  if (maxScore === null) return {};
  const { score } = sent;
  // Many teachers give half a mark.
  return typeof score === 'number' && score >= 0 && score <= maxScore
    ? { score: Math.round(score * 100) / 100 }
    : refuseFields({ path: ['score'], code: 'invalid_value' });
}

/** Work as its sender was last told of it. A reviewer whose answer was lost gives it back once more: that is no news. */
const told = new WeakMap<StoredSubmission, string>();

on(`POST ${SUBMISSION}/score`, ({ world, me, path, body }) => {
  const { community, task, submission } = underReview(world, me, path);
  const { markedUploadId } = body;
  const isNew = markedUploadId !== submission.markedUploadId;
  if (markedUploadId && isNew && assetBy(world, markedUploadId)?.ownerId !== me.id)
    refuse(404, 'asset.not_found', 'File not found');
  const status = checkOneOf(body, 'status', STATUSES);
  Object.assign(submission, scoresOf(task, body), {
    status,
    note: body.note === undefined ? null : checkText(body, 'note', { min: 0, max: 2000 }) || null,
    markedUploadId: markedUploadId ?? null,
  });
  const asTold = JSON.stringify(submission);
  if ((status === 'returned' || status === 'resubmit') && told.get(submission) !== asTold)
    notify(world, submission.personId, {
      type: 'task.returned',
      title: asWritten(community.name, task.title, nameOfChild(community, submission.placeId) ?? ''),
      body: status === 'returned' ? 'Your work was looked at' : 'Please send your work once more',
      communityId: community.id,
      link: `/community/${community.id}/submissions/${submission.id}`,
    });
  told.set(submission, asTold);
  return submissionView(world, community, task, submission, me);
});

on(`DELETE ${TASK}`, ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'submissions.review');
  const task = tasksOf(community).find(({ id }) => id === path.taskId);
  if (!task || !reviewsWork(community, task, me.id))
    return refuse(404, 'task.not_found', 'This task does not exist');
  if (!task.archivedAt)
    for (const buyerId of owedTo(community, task))
      notify(world, buyerId, {
        type: 'task.removed',
        title: asWritten(community.name, task.title),
        body: 'This task was removed. The review that you paid for still counts: send your work',
        communityId: community.id,
        link: `/community/${community.id}/tasks/${task.id}`,
      });
  // What was sent and said stays readable.
  task.archivedAt ??= new Date().toISOString();
  const product = productsOf(community).find(({ id }) => id === task.productId);
  if (product) product.status = 'archived';
  return { ok: true };
});

on(`PUT ${TASK}/demo/watched`, ({ world, me, path }) => {
  const { community, task } = myTask(world, me, path);
  task.demoWatchers.add(me.id);
  return taskView(community, task, me.id)!;
});
