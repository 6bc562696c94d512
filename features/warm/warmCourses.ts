import { featureReads } from '@/core/prefetch/featureReads';
import { queryClient } from '@/core/cache/queryClient';
import { catalogueQuery, courseQuery, myCoursesQuery, prefetchCourse } from '@/core/queries/courses';
import { intakeByOwnerQuery } from '@/core/queries/intake';
import { warmReads } from '@/shell/warm/warmReads';

const fresh = { staleTime: 60_000 };
const FIRST_COURSES = 2;

featureReads.course = (client, courseId) => void prefetchCourse(client, courseId);

warmReads.course = courseQuery;
warmReads.courses = myCoursesQuery;
warmReads.intake = intakeByOwnerQuery;
warmReads.nextCourses = (communityId) => queryClient.fetchQuery({ ...catalogueQuery(communityId), ...fresh });
warmReads.myCourses = async (client) => {
  const mine = await client.fetchQuery({ ...myCoursesQuery(), ...fresh });
  await Promise.all(
    mine.slice(0, FIRST_COURSES).map(({ id }) => client.prefetchQuery({ ...courseQuery(id), ...fresh })),
  );
};
