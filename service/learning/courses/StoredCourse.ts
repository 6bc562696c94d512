/*
 * Keeps a course as modules of lessons, with its students and their progress by lesson in the same
 * record. What can be counted from these, or differs by reader, is left out of the types and
 * worked out when a view is built.
 */
import type { Course, CourseModuleInfo, DripRule, Lesson, LessonProgress } from '@/contract/courses';

export interface StoredLesson extends Pick<
  Lesson,
  'id' | 'title' | 'kind' | 'isPreview' | 'durationSeconds' | 'draft' | 'assetId' | 'content'
> {
  /** Null: its module's rule holds. */
  drip: DripRule | null;
}

export interface StoredModule extends Omit<CourseModuleInfo, 'lessons'> {
  lessons: StoredLesson[];
}

export interface Student {
  source: string;
  /**
   * Drip days and the expiry count from here, and enrolling again sets it anew.
   */
  enrolledAt: string;
  /** Set when the money went back. Their progress stays. */
  endedAt: string | null;
  /** By lesson. */
  progress: Map<string, LessonProgress>;
  stars: number | null;
}

type WorkedOut = 'lessonCount' | 'previewCount' | 'durationSeconds' | 'enrolled' | 'communities' | 'rating';
type OfReader = 'access' | 'progressPercent' | 'myRating' | 'canRate';

export interface StoredCourse extends Omit<Course, 'modules' | WorkedOut | OfReader> {
  modules: StoredModule[];
  /** By person. */
  students: Map<string, Student>;
}
