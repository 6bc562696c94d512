import type { QueryClient } from '@tanstack/react-query';

import type { Course, Lesson, ProgressReport } from '@/contract/courses';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { catalogueKey, courseKey } from '@/core/queries/courses';

/** Between two reports while a lesson plays. */
export const PROGRESS_EVERY_MS = 45_000;
/** A jump of this much is a seek, not watching. */
export const SEEK_JUMP_S = 15;
/** A seek is reported once no other has followed for this long. */
export const SEEK_SETTLE_MS = 1500;

export const worthSaving = (report: ProgressReport, lastSent: ProgressReport | null) =>
  !!report.completed ||
  report.watchedDeltaSeconds > 0 ||
  !lastSent ||
  Math.abs(report.positionSeconds - lastSent.positionSeconds) >= 1;

/** The share of completed lessons, in whole percent. */
export function progressOf({ modules }: Pick<Course, 'modules'>) {
  const lessons = modules.flatMap((module) => module.lessons);
  const completed = lessons.filter(({ progress }) => progress?.completedAt);
  return lessons.length > 0 ? Math.round((100 * completed.length) / lessons.length) : 0;
}

export function patchLesson(
  client: QueryClient,
  courseId: string,
  lessonId: string,
  change: (lesson: Lesson) => Lesson,
) {
  editAnswer(client, courseKey(courseId), (course) => {
    const holder = course.modules.find(({ lessons }) => lessons.some(({ id }) => id === lessonId));
    if (!holder) return course;
    const lessons = holder.lessons.map((lesson) => (lesson.id === lessonId ? change(lesson) : lesson));
    return {
      ...course,
      modules: course.modules.map((module) => (module === holder ? { ...holder, lessons } : module)),
    };
  });
}

/** In the course and in the catalogues that list it. */
export function patchCourseProgress(client: QueryClient, courseId: string, progressPercent: number) {
  const patch = (course: Course) =>
    course.progressPercent === progressPercent ? course : { ...course, progressPercent };
  editAnswer(client, courseKey(courseId), patch);
  for (const { id } of client.getQueryData(courseKey(courseId))?.communities ?? [])
    patchItem(client, catalogueKey(id), courseId, patch);
}
