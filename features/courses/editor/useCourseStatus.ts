import { useQueryClient } from '@tanstack/react-query';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { useIsOwner } from '@/features/payments/owner/useIsOwner';
import { dropHeldPrice, publishBody } from '@/features/selling/heldPrices';
import { forgetToPublish, publishLater } from '@/features/selling/publishLater';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { showPublished } from '@/features/share/published/showPublished';
import { reportSaveFailure } from '@/features/studio/saveNotes';

import { courseCalls } from './courseCalls';
import { showSavedCourse } from './useCourseEditor';

/** Publishes a course, takes it back to a draft, or archives it. It tells its own failures. */
export function useCourseStatus(communityId: string, course: Course) {
  const client = useQueryClient();
  const { forms } = useStrings();
  const { id, price } = course;
  const calls = courseCalls(communityId, id);
  // It may be shown in other communities, too: the creator of its own one sells it.
  const runsIt = useIsOwner(course.communityId);
  const askToVerify = useAskToVerify(course.communityId);
  return useMutation({
    mutationFn: async (status: Course['status']) =>
      calls.change(
        status === 'published' ? await publishBody('course', id, !!price?.pricePaise) : { status },
      ),
    onSuccess: (saved) => {
      showSavedCourse(client, communityId, saved);
      forgetToPublish('course', id).catch(() => undefined);
      if (saved.status !== 'published') return;
      dropHeldPrice('course', id).catch(() => undefined);
      showPublished({ slug: 'course', id });
    },
    onError(error) {
      if (!isUnverifiedError(error)) return reportSaveFailure(error, forms);
      if (runsIt) publishLater({ kind: 'course', id, communityId }).catch(() => undefined);
      return askToVerify({ saved: true, priceKept: true });
    },
  });
}
