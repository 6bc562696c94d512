import type { FileAnswer } from './call';

export type LessonKind = 'video' | 'audio' | 'pdf' | 'slides' | 'text' | 'assignment' | 'quiz';

/** When a course, a module or a lesson opens for a learner. A rule that lacks its value holds nothing back. */
export interface DripRule {
  rule: 'immediate' | 'after_days' | 'on_date';
  /** Counted from enrolling. */
  days?: number | null;
  date?: string | null;
}

export interface QuizQuestion {
  kind: 'choice' | 'truefalse';
  prompt: string;
  options: string[];
  /** The place of the right option, from 0. Learners get neither this nor the explanation. */
  correct?: number;
  explanation?: string;
}

export interface LessonProgress {
  /** Once set, it stays. */
  completedAt: string | null;
  lastPositionSeconds: number;
  secondsWatched: number;
}

/** Something to try after a lesson, which the teacher answers. */
export interface LessonPractice {
  instructions: string;
  /** Within how many days an answer comes. */
  replyDays: number;
}

export interface Lesson {
  id: string;
  title: string;
  kind: LessonKind;
  /** Open to everyone who can see the course. */
  isPreview: boolean;
  durationSeconds: number | null;
  /** The reader has no access, or it is not released yet. */
  locked: boolean;
  /** Locked only because it is not released yet. */
  dripLocked: boolean;
  unlocksAt: string | null;
  progress: LessonProgress | null;
  /** The rule that holds for it, whoever set it. */
  drip: DripRule;
  /** The rule is its module's or its course's. */
  dripInherited: boolean;
  /** Learners never get drafts. */
  draft: boolean;
  /** Null while it is locked, and for kinds without a file. */
  assetId: string | null;
  /** Missing while it is locked, and for kinds with a file. */
  content?: { markdown?: string; questions?: QuizQuestion[] };
  /** Null while it is locked. */
  practice: LessonPractice | null;
}

export interface CourseModuleInfo {
  id: string;
  title: string;
  /** Null: the course's rule holds. */
  drip: DripRule | null;
  plannedLessons: number | null;
  lessons: Lesson[];
}

export interface CourseAccess {
  /** "none" with `endedAt`: access that the reader once had has run out. */
  level: 'none' | 'full' | 'creator';
  /** How it was gained: "enrol", "purchase", "plan" … */
  source: string | null;
  expiresAt: string | null;
  endedAt: string | null;
  /** With "full": a student of the course who has joined the team that writes it. */
  writes?: true;
}

export interface CourseRating {
  stars: number;
  note: string | null;
  showName: boolean;
}

export interface Course {
  id: string;
  /** The community that runs it: its team edits it and its creator is paid. */
  communityId: string;
  /** Missing in the rows of a list. */
  teacher?: { name: string; avatarKey: string | null };
  /** What the buy page sells. */
  productId: string;
  title: string;
  /** An archived course takes no buyers and plays no lessons; its certificates stay valid. */
  status: 'draft' | 'published' | 'archived';
  description: string | null;
  details: string | null;
  coverAssetId: string | null;
  /** Null, or a price of 0: free, unless a plan includes it; then only that plan opens it. */
  price: { pricePaise: number; mrpPaise?: number; billingRoute: string } | null;
  /** Its price is kept on its creator's phone. It is not published until it has one, or is made free on purpose. */
  priceWaits?: boolean;
  /** Empty in the rows of a list. */
  modules: CourseModuleInfo[];
  lessonCount: number;
  previewCount: number;
  durationSeconds: number;
  enrolled: number;
  access: CourseAccess;
  /** From 0 to 100, not rounded. */
  progressPercent: number;
  /** When the reader opened one of its lessons last. */
  lastActiveAt?: string | null;
  /** Those whose catalogue lists it. */
  communities: { id: string; name: string }[];
  includedInPlans: { productId: string; name: string }[];
  outcomes: string[];
  drip: DripRule | null;
  deviceLimit: number;
  watermark: boolean;
  allowPdfDownload: boolean;
  certificateEnabled: boolean;
  /** In percent of a quiz's answers. */
  passMark: number;
  languages: string[];
  /** Counted from the first lesson that opens to whoever comes now. */
  expiresAfterDays: number | null;
  /** For everyone. */
  accessEndsAt: string | null;
  plannedLessons: number | null;
  endNote: string | null;
  weeklyRelease: boolean;
  /**
   * Every week. `day` counts from "0" for Monday, `time` reads "19:30"; only students get the `url`.
   * `from`: the day to come from which on it is held for the reader.
   */
  liveCall: { day: string; time: string; url: string | null; from?: string | null } | null;
  rating: { average: number | null; count: number };
  myRating: CourseRating | null;
  canRate: boolean;
  /** The reader's certificate. It outlives their access and the course. */
  certificateCode: string | null;
  certifiedAt: string | null;
  /** Whom it names, where that is not the account's own name: a child may have learned on a parent's phone. */
  certificateName?: string;
}

export interface MyCourse extends Course {
  finishedAt: string | null;
}

export interface ProgressReport {
  positionSeconds: number;
  /** Since the last report that was sent. */
  watchedDeltaSeconds: number;
  completed?: true;
}

/** Where a learner stands after a report or a quiz. */
export interface SavedProgress {
  progress: LessonProgress;
  progressPercent: number;
  certificateCode: string | null;
  certifiedAt: string | null;
}

export interface QuizResult {
  /** In percent, not rounded. */
  score: number;
  passed: boolean;
  /** One for each question. An explanation comes only where it gives nothing away. */
  verdicts: { right: boolean; explanation?: string }[];
  /** Passing completes the lesson, for those who have the course. */
  saved: SavedProgress | null;
}

export interface CourseDevice {
  id: string;
  platform: string;
  model?: string;
  current: boolean;
  lastSeenAt: string;
}

export interface CourseDevices {
  devices: CourseDevice[];
  limit?: number;
}

/** What the player needs for one lesson. Texts and quizzes have no asset. */
export interface PlayTicket {
  asset?: { url: string; kind: string; mimeType?: string; expiresAt: string | null } | null;
}

export interface CourseEndpoints {
  '/v1/courses/{courseId}': { get: { answer: Course } };
  '/v1/courses/{courseId}/enrol': { post: { answer: Course } };
  '/v1/courses/{courseId}/lessons/{lessonId}/play': { post: { answer: PlayTicket } };
  '/v1/courses/{courseId}/lessons/{lessonId}/progress': {
    post: { body: ProgressReport; answer: SavedProgress };
  };
  '/v1/courses/{courseId}/lessons/{lessonId}/quiz': {
    post: { body: { answers: number[] }; answer: QuizResult };
  };
  '/v1/courses/{courseId}/rate': {
    post: { body: { stars: number; note?: string | null; showName: boolean }; answer: Course };
  };
  '/v1/courses/{courseId}/devices': { get: { answer: CourseDevices } };
  '/v1/courses/{courseId}/devices/{deviceId}': { delete: { answer: CourseDevices } };
  '/v1/me/certificates/{code}.pdf': { get: { answer: FileAnswer } };
  '/v1/me/certificates/{code}': { patch: { body: { name: string }; answer: { name: string } } };
  '/v1/communities/{communityId}/courses/catalogue': { get: { answer: { courses: Course[] } } };
  '/v1/me/courses': { get: { answer: { courses: MyCourse[] } } };
}
