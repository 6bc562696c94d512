/*
 * Decides what the buyer's bar offers: a plan, a purchase, a free way in, or nothing. The coupon
 * and the free way are read first, as hooks, and the course's state then chooses between them.
 * Each result carries a line, a title and a press; only a purchase adds an amount and perhaps a
 * coupon.
 */
import { useQuery } from '@tanstack/react-query';
import { useLocalSearchParams, useRouter } from 'expo-router';

import type { Course } from '@/contract/courses';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { onlyPlan } from '@/core/format/coursePrice';
import { hasEnded } from '@/core/format/courseStanding';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';

import { accessWords } from './courseWords';
import { useFreeWay } from './useFreeWay';

/** The code of the offer post that led here, while it is good. */
function useOfferedCoupon({ productId, price }: Course) {
  const { coupon: code = '' } = useLocalSearchParams<{ coupon?: string }>();
  return useQuery({
    queryKey: ['checkout', 'product', productId, 'coupon', code],
    // Asked only when the address carries a code and the course has a price above zero. Until an
    // answer comes the data is undefined, and the full price is shown.
    queryFn: () =>
      answerOf(api.GET('/v1/products/{productId}/coupons/{code}', { params: { path: { productId, code } } })),
    enabled: !!code && !!price?.pricePaise,
    meta: { persist: false },
  }).data;
}

/** How somebody gets a course: by its price, through a plan, or at a tap. Null when nobody does any more. */
export function useWayIn(course: Course, enrol: () => void) {
  const router = useRouter();
  const { coursePage, courses } = useStrings();
  const coupon = useOfferedCoupon(course);
  const free = useFreeWay(course, enrol);
  const { status, price, communityId } = course;
  const now = useNow();
  // Returns only after all hooks have run, so their order stays the same when the course ends
  // while the page is open.
  if (status !== 'published' || hasEnded(course, now)) return null;

  const sum = accessWords(course, { coursePage }, now);
  // Returns the press handler and does not navigate itself. Fields in more are spread last and
  // would replace the first two.
  const buy = (productId: string, more?: object) => () =>
    router.push({ pathname: '/(app)/buy/[productId]', params: { productId, communityId, ...more } });
  const plan = onlyPlan(course);
  if (plan)
    return {
      sum: courses.includedIn(plan.name),
      title: coursePage.seePlan(plan.name),
      onPress: buy(plan.productId),
    };
  // A null from the free way passes through, so there is no button then.
  if (!price?.pricePaise) return free && { sum, ...free };
  // Prices are in paise: 49900 with a discount of 10000 hands 39900 to rupees. The coupon's code
  // travels on to the buy page, and without a coupon only the first part of the access words fits
  // here.
  return {
    coupon,
    amount: rupees(price.pricePaise - (coupon?.discountPaise ?? 0)),
    sum: coupon ? coursePage.withCoupon(coupon.code) : sum.split(' · ')[0],
    title: coursePage.buy,
    onPress: buy(course.productId, coupon && { coupon: coupon.code }),
  };
}
