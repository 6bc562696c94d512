import { type QueryClient, queryOptions } from '@tanstack/react-query';

import type { Course, CourseDevices, Lesson, MyCourse, PlayTicket } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** A course's tickets and devices lie below it. */
export const courseKey = (courseId: string) => typedKey<Course>('courses', courseId);

/** A ticket is for one file: a lesson whose film was replaced has another. */
export const playKey = (courseId: string, { id, assetId }: Pick<Lesson, 'id' | 'assetId'>) =>
  typedKey<PlayTicket>('courses', courseId, 'play', id, assetId ?? '');

export const courseDevicesKey = (courseId: string) => typedKey<CourseDevices>('courses', courseId, 'devices');

export const catalogueKey = (communityId: string) =>
  typedKey<Course[]>('communities', communityId, 'courses', 'catalogue');

export const myCoursesKey = typedKey<MyCourse[]>('me', 'courses');

export const fetchCourse = (courseId: string) =>
  answerOf(api.GET('/v1/courses/{courseId}', { params: { path: { courseId } } }));

export const fetchMyCourses = async () => (await answerOf(api.GET('/v1/me/courses'))).courses;

export const courseQuery = (courseId: string) =>
  queryOptions({ queryKey: courseKey(courseId), queryFn: () => fetchCourse(courseId) });

export const myCoursesQuery = () => queryOptions({ queryKey: myCoursesKey, queryFn: fetchMyCourses });

export const catalogueQuery = (communityId: string) =>
  queryOptions({
    queryKey: catalogueKey(communityId),
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/courses/catalogue', {
        params: { path: { communityId } },
      });
      return (await answerOf(call)).courses;
    },
  });

/** The catalogue and the lists of students lie below it. */
export const teamCoursesKey = (communityId: string) =>
  typedKey<Course[]>('communities', communityId, 'courses');

export async function fetchCourses(communityId: string) {
  const call = api.GET('/v1/communities/{communityId}/courses', { params: { path: { communityId } } });
  return (await answerOf(call)).courses;
}

/** For the team: drafts and archived courses too. */
export const teamCoursesQuery = (communityId: string) =>
  queryOptions({ queryKey: teamCoursesKey(communityId), queryFn: () => fetchCourses(communityId) });

export const prefetchCourse = (client: QueryClient, courseId: string) =>
  client.prefetchQuery({ ...courseQuery(courseId), staleTime: 10_000 });
