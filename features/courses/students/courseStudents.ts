import { queryOptions } from '@tanstack/react-query';

import type { CourseStudent } from '@/contract/courseStudents';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const courseStudentsQuery = (communityId: string, courseId: string) =>
  queryOptions({
    queryKey: typedKey<CourseStudent[]>('communities', communityId, 'courses', courseId, 'students'),
    queryFn: async () => {
      const params = { path: { communityId, courseId } };
      return (
        await answerOf(api.GET('/v1/communities/{communityId}/courses/{courseId}/students', { params }))
      ).students;
    },
  });
