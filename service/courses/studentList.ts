import type { CourseStudent } from '@/contract/courseStudents';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { ordersOf } from '../money/storedOrders';
import { may, membershipOf, mustBeStaff, personBy } from '../world/access';
import { allCourses } from './storedCourses';
import { completions, shownLessons } from './courseView';

function wholePercent(done: number, total: number) {
  if (done === 0) return 0;
  return done === total ? 100 : Math.min(99, Math.round((100 * done) / total));
}

on('GET /v1/communities/{communityId}/courses/{courseId}/students', ({ world, me, path }) => {
  const here = mustBeStaff(world, me, path.communityId);
  const { community, course } =
    allCourses(world).find(
      (each) =>
        each.course.id === path.courseId && (each.community === here || each.course.listedIn.includes(here)),
    ) ?? refuse(404, 'course.not_found', 'This is no longer there');
  mustBeStaff(world, me, community.id);

  const refundable = (may(community, me.id, 'orders.manage') ? ordersOf(world) : []).filter(
    ({ buyerId, paidAt, status, items }) =>
      buyerId !== me.id &&
      paidAt &&
      status !== 'refunded' &&
      items.some(({ productId }) => productId === course.productId),
  );
  const students = [...course.students]
    // A plan, here or on the creator's website, may end long after its course was finished; who was refunded is no student
    // any more.
    .filter(
      ([, { source, endedAt, certificate }]) =>
        !endedAt || (['plan', 'outside'].includes(source) && certificate),
    )
    .map(([accountId, { source, enrolledAt, lastActiveAt, rating, certificate }]): CourseStudent => {
      const { displayName, avatarKey } = personBy(world, accountId);
      const membership = membershipOf(here, accountId);
      const order = refundable.findLast(({ buyerId }) => buyerId === accountId);
      const completedLessons = completions(course, accountId).length;
      return {
        accountId,
        displayName,
        // The team's report has this column alone.
        alias: displayName || (membership?.alias ?? null),
        avatarKey: avatarKey ?? null,
        membershipId: membership?.id ?? null,
        orderId: order?.id ?? null,
        refundablePaise: order ? order.totalPaise - order.refundedPaise : 0,
        source,
        enrolledAt,
        lastActiveAt,
        completedLessons,
        progressPercent: wholePercent(completedLessons, shownLessons(course).length),
        rating: rating?.stars ?? null,
        ratingNote: rating?.note ?? null,
        certificateCode: certificate?.code ?? null,
      };
    });
  return { students: students.toSorted((a, b) => b.enrolledAt.localeCompare(a.enrolledAt)) };
});
