import { admit as join } from '../communities/join';
import { wasTakenOut } from '../communities/takeOut';
import { waitsOutside } from '../creators/outsidePlans';
import { refuse } from '../frame/Refusal';
import { isStillTheirs, soldProduct } from '../money/bought';
import { type Sale, sold } from '../money/sold';
import { mustBeForSale } from '../money/stillPayable';
import { endOfDay } from '../frame/indiaDays';
import { membershipOf } from '../world/access';
import { allCourses } from './storedCourses';
import { accessOf, daysOf, isOnlyInPlans, isOver, learnerAccess, newcomer, openingsFor } from './courseView';
import type { StoredCourse } from './StoredCourse';
import { admit } from './students';
import { tellClosed } from './tellOfAccess';

const courseOfSale = ({ world, item }: Sale) =>
  allCourses(world).find(({ course }) => course.productId === item.productId)?.course;

/** For who buys it now. The days begin with the first lesson: while nobody knows when that comes, there is no last one. */
function lastDayFor(course: StoredCourse) {
  const { accessEndsAt, expiresAfterDays: days } = course;
  const [begins] = openingsFor(course, newcomer(new Date().toISOString()))
    .map(({ opensAt }) => Math.max(Date.parse(opensAt), Date.now()))
    .toSorted((a, b) => a - b);
  const ends = [accessEndsAt, days && begins ? endOfDay(days, begins) : null];
  return ends.filter((end) => end !== null).toSorted()[0] ?? null;
}

sold.course = {
  find(world, productId, me) {
    const found = allCourses(world).find(({ course }) => course.productId === productId);
    if (!found || isOver(found.course) || isOnlyInPlans(found.course)) return undefined;
    const { community, course } = found;
    return {
      kind: 'course',
      name: course.title,
      description: course.description,
      inside: course.outcomes,
      imageKey: course.coverAssetId,
      pricePaise: course.price?.pricePaise ?? 0,
      mrpPaise: course.price?.mrpPaise ?? null,
      courseId: course.id,
      openUntil: lastDayFor(course),
      community,
      owned: community.creatorId !== me.id && accessOf(community, course, me.id).level !== 'none',
    };
  },
  check(sale) {
    mustBeForSale(sale);
    const { community, buyer } = sale;
    // Whoever has paid on the creator's website only joins.
    if (community && waitsOutside(community, courseOfSale(sale)?.id ?? '', buyer))
      refuse(409, 'subscription.already_active', 'You have this already');
  },
  paid(sale) {
    const { world, community, item, buyer } = sale;
    // Groups that come with it are in the community. It takes their buyers in, unless that has a price, or they were taken out.
    const hasGroups = community && soldProduct(community, item.productId).included.length > 0;
    const isOutside = hasGroups && !membershipOf(community, buyer.id);
    if (isOutside && community.entry !== 'payment' && !wasTakenOut(community, buyer.id))
      join(world, community, buyer, 'active');
    const course = courseOfSale(sale);
    if (!course) return;
    const until = lastDayFor(course);
    const { source, expiresAt } = learnerAccess(course, sale.buyer.id);
    // Bought once more, in a bundle: what lasts longer already is not cut short. What a plan has ends with it.
    const isKept = source && source !== 'plan' && source !== 'outside';
    const isLonger = isKept && (!expiresAt || (until && expiresAt > until));
    if (!isLonger) admit(course, sale.buyer.id, 'purchase');
  },
  /** Whoever has it with another purchase as well keeps it. */
  undone(sale) {
    const { world, community, item, buyer, order } = sale;
    const course = courseOfSale(sale);
    const student = course?.students.get(buyer.id);
    if (!course || student?.source !== 'purchase' || !order.paidAt) return;
    const product = community && soldProduct(community, item.productId);
    if (product && isStillTheirs(product, buyer.id, daysOf(student, course))) return;
    student.endedAt = new Date().toISOString();
    // Of money they hear anyway.
    if (community && order.totalPaise === 0) tellClosed(world, community, course, buyer.id);
  },
};
