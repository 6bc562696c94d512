/*
 * Types the calls with which a team writes its courses, modules and lessons, and puts them in
 * order. The bodies are largely cut from the types that the reading side returns, so a field
 * retyped there changes what may be sent here. Bodies that create build on those that change and
 * make a few fields required. Deleting a module or a lesson answers with the whole course,
 * deleting a practice with its lesson.
 */
import type { Course, CourseModuleInfo, DripRule, Lesson, LessonKind, LessonPractice } from './courses';

/**
 * Nullable fields stay nullable: `{ expiresAfterDays: null }` sends a value, `{}` leaves the field
 * out.
 */
type Settings = Pick<
  Course,
  | 'title'
  | 'description'
  | 'details'
  | 'coverAssetId'
  | 'outcomes'
  | 'drip'
  | 'deviceLimit'
  | 'watermark'
  | 'allowPdfDownload'
  | 'certificateEnabled'
  | 'passMark'
  | 'languages'
  | 'expiresAfterDays'
  | 'accessEndsAt'
  | 'plannedLessons'
  | 'endNote'
  | 'weeklyRelease'
  | 'liveCall'
  | 'priceWaits'
>;

/** What is left out stays as it is. */
export interface CourseChange extends Partial<Settings> {
  status?: Course['status'];
  /** A new price keeps the list price. */
  price?: { pricePaise: number; billingRoute: string } | null;
  planProductIds?: string[];
}

/** It begins as a draft. */
export interface NewCourseBody extends Omit<CourseChange, 'status'> {
  title: string;
  communityIds: string[];
}

export type ModuleChange = Partial<Pick<CourseModuleInfo, 'title' | 'drip' | 'plannedLessons'>>;

/**
 * It has no `kind`: a patch cannot turn a video into a quiz.
 */
export interface LessonChange {
  title?: string;
  isPreview?: boolean;
  draft?: boolean;
  /** One's own upload. */
  assetId?: string;
  durationSeconds?: number;
  content?: Lesson['content'];
  /** Null: as its module. */
  drip?: DripRule | null;
}

export interface NewLesson extends LessonChange {
  kind: LessonKind;
  title: string;
}

/** What it does not name keeps its place. A lesson named under another module moves there. */
export interface CourseOrder {
  /**
   * Position is the order: `{ id: 'm2', lessonIds: ['b', 'a'] }` puts b before a.
   */
  modules: { id: string; lessonIds: string[] }[];
}

export interface CourseWriteEndpoints {
  '/v1/communities/{communityId}/courses': {
    /** For the team: drafts and archived ones too. */
    get: { answer: { courses: Course[] } };
    post: { body: NewCourseBody; answer: Course };
  };
  '/v1/communities/{communityId}/courses/{courseId}': { patch: { body: CourseChange; answer: Course } };
  '/v1/communities/{communityId}/courses/{courseId}/plans': {
    put: { body: { productIds: string[] }; answer: Course };
  };
  '/v1/communities/{communityId}/courses/{courseId}/communities': {
    /**
     * `CourseChange` has no `communityIds`, so an existing course changes them here.
     */
    put: { body: { communityIds: string[] }; answer: Course };
  };
  '/v1/communities/{communityId}/courses/{courseId}/order': { put: { body: CourseOrder; answer: Course } };
  '/v1/communities/{communityId}/courses/{courseId}/modules': {
    /**
     * The intersection makes `title` required, which `ModuleChange` leaves optional.
     */
    post: { body: ModuleChange & { title: string }; answer: CourseModuleInfo };
  };
  '/v1/communities/{communityId}/courses/{courseId}/modules/{moduleId}': {
    patch: { body: ModuleChange; answer: CourseModuleInfo };
    /** With its lessons. */
    delete: { answer: Course };
  };
  '/v1/communities/{communityId}/courses/{courseId}/modules/{moduleId}/lessons': {
    post: { body: NewLesson; answer: Lesson };
  };
  '/v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}': {
    patch: { body: LessonChange; answer: Lesson };
    delete: { answer: Course };
  };
  '/v1/communities/{communityId}/courses/{courseId}/lessons/{lessonId}/practice': {
    /**
     * Both fields of a practice must be sent, even to change one.
     */
    put: { body: LessonPractice; answer: Lesson };
    delete: { answer: Lesson };
  };
}
