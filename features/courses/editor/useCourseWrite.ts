import { useQueryClient } from '@tanstack/react-query';

import type { Course } from '@/contract/courses';
import { editAnswer } from '@/core/cache/listEdits';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import { courseKey } from '@/core/queries/courses';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';

import { type CourseCalls, courseCalls } from './courseCalls';
import { moved, withOrder } from './courseOrder';
import { refreshCourse } from './useCourseEditor';

type Send = (calls: CourseCalls) => Promise<unknown>;

/**
 * Small changes that show at once and leave one after the other, so that each builds on the one before.
 * The course is read again after the last of them; a failure is told, and takes back what was shown.
 */
export function useCourseWrite(communityId: string, courseId: string) {
  const client = useQueryClient();
  const { forms } = useStrings();
  const key = courseKey(courseId);
  const mutationKey = ['course-write', courseId];
  const { mutate } = useMutation({
    mutationKey,
    scope: { id: `course ${courseId}` },
    mutationFn: async ({ send, isSame }: { send: Send; isSame: () => boolean; before?: Course }) =>
      isSame() && send(courseCalls(communityId, courseId)),
    onError: (error, { before }) => {
      reportSaveFailure(error, forms);
      if (before) editAnswer(client, key, () => before);
    },
    onSettled: () => {
      if (client.isMutating({ mutationKey }) === 1) void refreshCourse(client, communityId, courseId);
    },
  });

  function write(send: Send, show?: (course: Course) => Course) {
    const before = show && client.getQueryData(key);
    if (show) {
      void client.cancelQueries({ queryKey: key, exact: true }, { revert: false });
      editAnswer(client, key, show);
    }
    mutate({ send, before, isSame: sameAccount() });
  }

  function move(moduleId: string, lessonId: string | null, delta: -1 | 1) {
    const course = client.getQueryData(key);
    const order = course && moved(course, moduleId, lessonId, delta);
    if (order)
      write(
        (calls) => calls.setOrder(order),
        (shown) => withOrder(shown, order),
      );
  }

  return { write, move };
}
