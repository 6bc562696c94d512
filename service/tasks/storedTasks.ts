import type { Submission, SubmissionStatus, Task, WorkMedium } from '@/contract/tasks';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { demoProductId } from '../market/demoProductList';
import { moment } from '../world/clock';
import { film, paper, voiceNote } from '../world/demoFiles';
import { type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';

type ReaderFields =
  | 'taskId'
  | 'taskTitle'
  | 'rubric'
  | 'maxScore'
  | 'paidReview'
  | 'memberName'
  | 'alias'
  | 'memberAvatarKey'
  | 'participantName';

export interface StoredSubmission extends Omit<Submission, ReaderFields> {
  personId: string;
}

export interface StoredTask extends Omit<
  Task,
  'groupName' | 'batchName' | 'mine' | 'children' | 'toReviewCount' | 'isScored' | 'asSender' | 'service'
> {
  /** What a paid review is sold as. */
  productId: string | null;
  /** Oldest first. */
  submissions: StoredSubmission[];
  /** Who has seen the example. */
  demoWatchers: Set<string>;
}

interface Told extends Partial<StoredTask> {
  kind: Task['kind'];
  title: string;
  accepts: Task['accepts'];
  due?: string;
  sent?: [who: CastName, status: SubmissionStatus][];
}

const batchId = demoId('batch chalk bank');

/** Sent work in each medium. */
const WORK: Record<WorkMedium, () => Partial<StoredSubmission>> = {
  video: () => ({ uploadId: film('morning-run').assetId, durationMs: 8000 }),
  audio: () => ({ uploadId: voiceNote(14).assetId, durationMs: 14_000 }),
  file: () => ({ uploadId: paper('My answers.pdf').assetId }),
  image: () => ({ uploadId: demoId('attachment scenes/notebook') }),
  link: () => ({ linkUrl: 'https://example.com/my-mock' }),
};

/** What a reviewer has said, once the work went back. */
const feedback = (
  task: string,
  { rubric = [], maxScore = null }: Partial<StoredTask>,
): Partial<StoredSubmission> => ({
  notes: [{ id: demoId(`note ${task}`), atMs: null, body: 'Clear steps. Show the last one, too.' }],
  note: 'Good work. Slow down at the end.',
  score: maxScore && Math.round(maxScore * 0.8),
  rubricScores: rubric.length ? rubric.map(({ maxPoints }) => maxPoints - 1) : null,
});

function demoSubmission(told: Told, who: CastName, status: SubmissionStatus, at: number): StoredSubmission {
  const medium = told.accepts[0]!;
  const isBack = status === 'returned' || status === 'resubmit';
  return {
    id: demoId(`submission ${told.title} ${who}`),
    personId: personId(who),
    status,
    attempt: 1,
    late: false,
    createdAt: moment(`${9 - at}d 18:20`),
    medium,
    uploadId: null,
    linkUrl: null,
    body: null,
    durationMs: null,
    notes: [],
    rubricScores: null,
    score: null,
    note: null,
    markedUploadId: null,
    ...WORK[medium](),
    ...(isBack && feedback(told.title, told)),
  };
}

const TOLD: Record<string, Told[]> = {
  riverside: [
    {
      kind: 'practice',
      title: 'Film ten seconds of your stride',
      instructions: 'From the side, at an easy pace.',
      accepts: ['video'],
      demo: { uploadId: film('morning-run').assetId, durationMs: 8000 },
      sent: [
        ['neha', 'submitted'],
        ['dev', 'returned'],
      ],
    },
  ],
  chalk: [
    {
      kind: 'assignment',
      title: 'Twenty percentage problems',
      accepts: ['image', 'file'],
      batchId,
      due: '8d 23:00',
      maxScore: 20,
      sent: [
        ['arjun', 'returned'],
        ['shabnam', 'resubmit'],
      ],
    },
    {
      kind: 'project',
      title: 'A full mock, with your mistakes explained',
      instructions: 'Time yourself. Then write one line for each slip.',
      accepts: ['file', 'link'],
      batchId,
      due: '+4d 23:00',
      rubric: [
        { criterion: 'Accuracy', maxPoints: 10 },
        { criterion: 'Explanations', maxPoints: 5 },
      ],
      sent: [['shabnam', 'submitted']],
    },
    {
      kind: 'answer',
      title: 'Why is minus times minus plus?',
      accepts: ['image', 'audio'],
      groupId: demoId('group chalk doubts'),
      due: '+1d 21:00',
      sent: [
        ['arjun', 'reviewing'],
        ['kabir', 'submitted'],
      ],
    },
    { kind: 'assignment', title: 'Circles, part one', accepts: ['image'], publishedAt: null },
    {
      kind: 'answer',
      title: 'Show that √2 is no fraction',
      instructions: 'Write it out as you would in the exam.',
      accepts: ['image'],
      due: '2d 21:00',
      rubric: [
        { criterion: 'Idea', maxPoints: 5 },
        { criterion: 'Steps', maxPoints: 5 },
      ],
      sent: [['arjun', 'returned']],
    },
    {
      kind: 'practice',
      title: 'Say how you solved it',
      instructions: 'Take any percentage problem, and talk us through it.',
      accepts: ['audio'],
      words: ['ratio', 'base', 'increase'],
      target: 'One minute',
      due: '+3d 21:00',
    },
    {
      kind: 'assignment',
      title: 'Your full paper, checked',
      instructions: 'Send a paper that you have written. I mark every page.',
      accepts: ['file', 'image'],
      productId: demoProductId('chalk', 'full-paper'),
    },
  ],
};

export const tasksOf = keptFor(({ handle }: StoredCommunity) =>
  structuredClone(TOLD[handle] ?? []).map(({ due, sent = [], ...told }): StoredTask => ({
    id: demoId(`task ${handle} ${told.title}`),
    instructions: null,
    dueAt: due ? moment(due) : null,
    publishedAt: moment('12d'),
    archivedAt: null,
    createdAt: moment('12d'),
    groupId: null,
    batchId: null,
    rubric: [],
    maxScore: null,
    words: [],
    target: null,
    demo: null,
    productId: null,
    demoWatchers: new Set<string>(),
    submissions: sent.map(([who, status], at) => demoSubmission(told, who, status, at)),
    ...told,
  })),
);
