import type { LessonPractice } from '@/contract/courses';
import type {
  CourseChange,
  CourseOrder,
  LessonChange,
  ModuleChange,
  NewCourseBody,
  NewLesson,
} from '@/contract/courseWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { fetchCourse } from '@/core/queries/courses';

const COURSES = '/v1/communities/{communityId}/courses';
const COURSE = `${COURSES}/{courseId}` as const;
const MODULE = `${COURSE}/modules/{moduleId}` as const;
const LESSON = `${COURSE}/lessons/{lessonId}` as const;

export const createCourse = (communityId: string, body: NewCourseBody) =>
  answerOf(api.POST(COURSES, { params: { path: { communityId } }, body }));

/** All that an author can do to one course. None of it touches the cache. */
export function courseCalls(communityId: string, courseId: string) {
  const params = { path: { communityId, courseId } };
  const module = (moduleId: string) => ({ params: { path: { communityId, courseId, moduleId } } });
  const lesson = (lessonId: string) => ({ params: { path: { communityId, courseId, lessonId } } });
  return {
    /** Past the cache: colleagues save while a form is open. */
    read: () => fetchCourse(courseId),
    change: (body: CourseChange) => answerOf(api.PATCH(COURSE, { params, body })),
    setPlans: (productIds: string[]) =>
      answerOf(api.PUT(`${COURSE}/plans`, { params, body: { productIds } })),
    setCommunities: (communityIds: string[]) =>
      answerOf(api.PUT(`${COURSE}/communities`, { params, body: { communityIds } })),
    setOrder: (body: CourseOrder) => answerOf(api.PUT(`${COURSE}/order`, { params, body })),
    addModule: (body: ModuleChange & { title: string }) =>
      answerOf(api.POST(`${COURSE}/modules`, { params, body })),
    changeModule: (id: string, body: ModuleChange) => answerOf(api.PATCH(MODULE, { ...module(id), body })),
    deleteModule: (id: string) => answerOf(api.DELETE(MODULE, module(id))),
    addLesson: (moduleId: string, body: NewLesson) =>
      answerOf(api.POST(`${MODULE}/lessons`, { ...module(moduleId), body })),
    changeLesson: (id: string, body: LessonChange) => answerOf(api.PATCH(LESSON, { ...lesson(id), body })),
    deleteLesson: (id: string) => answerOf(api.DELETE(LESSON, lesson(id))),
    setPractice: (lessonId: string, body: LessonPractice) =>
      answerOf(api.PUT(`${LESSON}/practice`, { ...lesson(lessonId), body })),
    removePractice: (lessonId: string) => answerOf(api.DELETE(`${LESSON}/practice`, lesson(lessonId))),
  };
}

export type CourseCalls = ReturnType<typeof courseCalls>;
