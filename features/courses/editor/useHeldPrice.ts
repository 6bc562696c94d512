import { useQuery } from '@tanstack/react-query';

import type { Course } from '@/contract/courses';
import { planLine } from '@/core/format/coursePrice';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { teamCoursesKey } from '@/core/queries/courses';
import { heldPricePaise } from '@/features/selling/heldPrices';

/** The price that waits on this phone for a draft. Its key lies below the team's list, and is read again with it. */
export const useHeldPrice = ({ id, communityId, price, status }: Course) =>
  useQuery({
    queryKey: [...teamCoursesKey(communityId), id, 'held-price', status, !price],
    queryFn: () => (status === 'draft' && !price ? heldPricePaise('course', id) : null),
    networkMode: 'always',
    refetchOnMount: 'always',
  });

/** What a course costs, as its team reads it. A held price counts. */
export function usePriceWords(course: Course) {
  const { courseForm, courses } = useStrings();
  const held = useHeldPrice(course).data;
  const pricePaise = course.price?.pricePaise || held;
  if (pricePaise) return rupees(pricePaise);
  if (course.status === 'draft' && held === undefined) return null;
  if (course.priceWaits) return courseForm.noPriceYet;
  return planLine(course, { courses }) ?? courses.free;
}
