import type {
  Course,
  CourseDevice,
  CourseModuleInfo,
  CourseRating,
  DripRule,
  Lesson,
  LessonProgress,
} from '@/contract/courses';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';

export interface StoredLesson extends Pick<
  Lesson,
  'id' | 'title' | 'kind' | 'isPreview' | 'durationSeconds' | 'draft' | 'assetId' | 'content' | 'practice'
> {
  /** Null: its module's rule holds. */
  drip: DripRule | null;
}

export interface StoredModule extends Omit<CourseModuleInfo, 'lessons'> {
  lessons: StoredLesson[];
}

export interface StoredDevice extends Omit<CourseDevice, 'current'> {
  sessionId: string | null;
}

export interface Student {
  /** "enrol", "purchase", "plan", or "outside" for what is paid on the creator's website. */
  source: string;
  /** When they came for the first time: what opens later counts from here. */
  firstAt: string;
  /** The first day of the course for whoever goes on with it, once another one was named. */
  begunAt?: string;
  /** Lessons that had opened to them before they were given another day. */
  opened?: Set<string>;
  /** When they last came: their access counts from here. */
  enrolledAt: string;
  /** How many days they were promised then; null is for good. */
  accessDays: number | null;
  /** It came with a certificate then, which stays theirs to earn. */
  withCertificate: boolean;
  /** For how long the course was taken down since then, or had yet to begin. */
  pausedMs?: number;
  /** What they came for has yet to begin, and so have their days. */
  waits?: boolean;
  /** The last day that they read of, when a save changed it. */
  toldEnd?: string | null;
  /** Set when the money went back, or when the plan that gave it ended. Their progress stays. */
  endedAt: string | null;
  /** Null until they open a lesson. */
  lastActiveAt: string | null;
  /** By lesson. */
  progress: Map<string, LessonProgress>;
  rating: CourseRating | null;
  ratedAt?: string;
  certificate: { code: string; issuedAt: string; name?: string } | null;
  devices: StoredDevice[];
}

type Counted = 'lessonCount' | 'previewCount' | 'durationSeconds' | 'enrolled' | 'rating';
type LookedUp = 'communityId' | 'teacher' | 'communities' | 'includedInPlans';
type OfReader =
  | 'access'
  | 'progressPercent'
  | 'myRating'
  | 'canRate'
  | 'certificateCode'
  | 'certifiedAt'
  | 'certificateName';

export interface StoredCourse extends Omit<Course, 'modules' | Counted | LookedUp | OfReader> {
  modules: StoredModule[];
  /** The communities whose catalogue shows it. */
  listedIn: StoredCommunity[];
  /** The paid groups whose members have it. */
  plans: StoredGroup[];
  /** When it came out for the first time. */
  outSince: string | null;
  /** When each plan got it, by the id of its group. Without one, it has been there all along. */
  planSince: Map<string, string>;
  /** Paid groups that had it once, and who keeps it for as long as they stay there. */
  pastPlans: { plan: StoredGroup; keptBy: string[] }[];
  /** What links to it ended in under its earlier titles. */
  pastSlugs: string[];
  /** While it is archived. */
  takenDownAt?: string;
  /** By person. Members of its plans stand here once they have opened a lesson. */
  students: Map<string, Student>;
}
