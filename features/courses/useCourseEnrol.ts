import type { QueryClient } from '@tanstack/react-query';

import type { Course, CourseAccess } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { catalogueKey, courseKey, myCoursesKey } from '@/core/queries/courses';
import { planKey } from '@/core/queries/whatsOn';

import { heldAfterEnrol } from './drip';

const ENROLLED: CourseAccess = { level: 'full', source: 'enrol', expiresAt: null, endedAt: null };

const opened = (course: Course): Course => ({
  ...course,
  access: ENROLLED,
  modules: course.modules.map((module) => ({
    ...module,
    lessons: module.lessons.map((lesson) => {
      const isHeld = heldAfterEnrol(lesson);
      return { ...lesson, locked: isHeld, dripLocked: isHeld };
    }),
  })),
});

/** Takes a free course: its lessons open at the tap, but for those that are released later. */
export function useCourseEnrol(courseId: string, course?: Pick<Course, 'communities'>) {
  const listedIn = course?.communities ?? [];
  const setRows = (client: QueryClient, communities: Course['communities'], access: CourseAccess) => {
    for (const { id } of communities) patchItem<Course>(client, catalogueKey(id), courseId, { access });
  };
  return useOptimisticMutation({
    mutationFn: () => answerOf(api.POST('/v1/courses/{courseId}/enrol', { params: { path: { courseId } } })),
    keys: [courseKey(courseId), ...listedIn.map(({ id }) => catalogueKey(id))],
    apply(client) {
      editAnswer(client, courseKey(courseId), opened);
      setRows(client, listedIn, ENROLLED);
    },
    reconcile(client, enrolled) {
      client.setQueryData(courseKey(courseId), enrolled);
      setRows(client, enrolled.communities, enrolled.access);
    },
    // A lesson that was opened before the answer came may have been refused its ticket.
    invalidate: [myCoursesKey, planKey, [...courseKey(courseId), 'play']],
  });
}
