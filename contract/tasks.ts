import type { Keyed } from './keyed';

export type TaskKind = 'practice' | 'assignment' | 'project' | 'answer';

export type WorkMedium = 'video' | 'audio' | 'file' | 'image' | 'link';

/** "returned" with feedback; "resubmit" to be sent again. */
export type SubmissionStatus = 'submitted' | 'reviewing' | 'returned' | 'resubmit';

/** What a task means to the reader. */
export type SubmissionStage = 'todo' | SubmissionStatus;

export interface RubricCriterion {
  criterion: string;
  maxPoints: number;
}

/** A review that the member buys before sending work. */
export interface TaskService {
  productId: string;
  pricePaise: number;
  /** For the next work that the reader sends. */
  paid: boolean;
  /** Only for those who review: somebody has paid and can still send their work. */
  isOwed?: boolean;
}

/** The reader's latest try. */
export interface MyTry {
  status: SubmissionStatus;
  submissionId: string;
  attempt: number;
}

/** One of several for whom the reader sends work: a child, or, without a name, the reader. */
export interface TaskChild {
  placeId: string;
  name: string | null;
  mine?: MyTry;
}

/** Work that the team sets for a community, a group or a batch. */
export interface Task {
  id: string;
  kind: TaskKind;
  title: string;
  instructions: string | null;
  accepts: WorkMedium[];
  dueAt: string | null;
  /** Null for a draft, which only the team gets. */
  publishedAt: string | null;
  archivedAt: string | null;
  createdAt: string;
  groupId: string | null;
  groupName: string | null;
  batchId: string | null;
  batchName: string | null;
  /** Empty unless it is scored by a rubric. */
  rubric: RubricCriterion[];
  maxScore: number | null;
  /** To be used in a speaking task. */
  words: string[];
  target: string | null;
  /** The creator's own example. */
  demo: { uploadId: string; durationMs?: number; watched?: boolean; watchedCount?: number } | null;
  mine?: MyTry;
  /** Where there are several, each hands in their own work. `mine` is then of the one with most left to do. */
  children?: TaskChild[];
  /** Only for those who review. */
  toReviewCount?: number;
  /** Only for those who review: points were given, which stand on the scoring as it is. */
  isScored?: boolean;
  /** Its reader sends work to it, and reviews none: they may help in other groups. */
  asSender?: true;
  service: TaskService | null;
}

export interface ReviewNote {
  id: string;
  /** The moment of the recording that it speaks of; null for a general note. */
  atMs: number | null;
  /** Empty for a voice note. */
  body: string;
  voice?: { uploadId: string; durationMs?: number } | null;
}

/** Work that a member sent to a task. */
export interface Submission extends Pick<Task, 'rubric' | 'maxScore'> {
  id: string;
  taskId: string;
  taskTitle: string;
  status: SubmissionStatus;
  attempt: number;
  late: boolean;
  paidReview: boolean;
  /** Its reader sent it, and reviews no work here: they may help in other groups. */
  asSender?: true;
  createdAt: string;
  memberName: string | null;
  alias: string;
  memberAvatarKey: string | null;
  /** Whose work it is, where its sender has children in classes. */
  placeId?: string;
  participantName?: string | null;
  medium: WorkMedium;
  uploadId: string | null;
  /** The further pages of an answer on paper. */
  moreUploadIds?: string[];
  linkUrl: string | null;
  /** The member's note. */
  body: string | null;
  durationMs: number | null;
  notes: ReviewNote[];
  /** In the order of the rubric. */
  rubricScores: number[] | null;
  score: number | null;
  /** The reviewer's closing note. */
  note: string | null;
  markedUploadId: string | null;
}

export interface TaskFilter {
  groupId?: string;
  batchId?: string;
}

/** Left out and null both mean none. `publish` false saves a draft. */
export interface NewTask {
  kind: TaskKind;
  title: string;
  instructions?: string | null;
  accepts: WorkMedium[];
  dueAt?: string | null;
  groupId?: string | null;
  batchId?: string | null;
  rubric?: RubricCriterion[];
  maxScore?: number | null;
  words?: string[];
  target?: string | null;
  demoUploadId?: string | null;
  /** Members buy the review before they send. */
  reviewPricePaise?: number;
  publish: boolean;
}

/** One file or one link; an answer on paper has a photo for each page. */
export interface NewSubmission {
  uploadId?: string;
  moreUploadIds?: string[];
  linkUrl?: string;
  body?: string;
  durationMs?: number;
  /** One of the task's `children`. */
  placeId?: string;
}

export interface SubmissionScore {
  status: SubmissionStatus;
  rubricScores?: number[];
  score?: number;
  note?: string;
  markedUploadId?: string;
}

export interface QueueFilter {
  /** Without one: those that nobody has looked at. */
  status?: SubmissionStatus;
  late?: boolean;
  taskId?: string;
}

export interface ReviewQueue {
  submissions: Submission[];
  counts: Record<'submitted' | 'reviewing' | 'returned' | 'late', number>;
}

export interface TaskEndpoints {
  '/v1/communities/{communityId}/tasks/{taskId}/submissions': {
    /** Newest first. Who does not review gets their own tries. */
    get: { query: { limit?: number }; answer: { submissions: Submission[] } };
    post: { body: NewSubmission; answer: Submission };
  };
  '/v1/communities/{communityId}/tasks/{taskId}/demo/watched': { put: { answer: Task } };
  '/v1/communities/{communityId}/submissions/{submissionId}/notes': {
    post: {
      body: { body: string; atMs?: number } | { voiceUploadId: string; voiceDurationMs: number };
      answer: Submission;
    };
  };
  '/v1/communities/{communityId}/submissions/{submissionId}/notes/{noteId}': {
    delete: { answer: Submission };
  };
  '/v1/communities/{communityId}/submissions/{submissionId}/score': {
    post: { body: SubmissionScore; answer: Submission };
  };
  '/v1/communities/{communityId}/submissions': {
    get: { query: QueueFilter & { limit?: number }; answer: ReviewQueue };
  };
  '/v1/communities/{communityId}/submissions/{submissionId}': {
    get: { answer: Submission };
    /** For its sender. What still waits goes altogether; of what came back, the review stays. */
    delete: { answer: { ok: true } };
  };
  /** What is due next stands first, then what has no date, the newest on top, then what is past. */
  '/v1/communities/{communityId}/tasks': {
    get: { query: TaskFilter & { kind?: TaskKind; archived?: boolean }; answer: { tasks: Task[] } };
    post: { body: NewTask & Keyed; answer: Task };
  };
  '/v1/communities/{communityId}/tasks/{taskId}': {
    get: { answer: Task };
    /** What is left out stays as it is. */
    patch: { body: Partial<NewTask>; answer: Task };
    delete: { answer: { ok: true } };
  };
}
