/*
 * Creates courses, changes them, and sets which paid groups include them and which communities
 * list them. Creating and changing share write, which checks a whole change against a copy before
 * it touches the stored course, then hands new plans to setPlans and a changed drip to
 * countFromFirstDay. The stored course is altered in place, so the routes for changing it and its
 * plans note its state beforehand and give that to tellOfAccess once the change is in.
 */
import type { CourseChange } from '@/contract/courseWrites';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { moveStart, soldProduct } from '../money/bought';
import { mustNotBeTooDear } from '../money/checkPrice';
import { renameOffers } from '../offerCards/renameOffers';
import { assetBy, isPublic } from '../uploads/storedAssets';
import { communityBy, groupMember, mayManage, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { coursesOf } from './storedCourses';
import { blankCourse } from './blankCourse';
import { badCourse, checkCourse, isIdList } from './checkCourse';
import { courseToWrite } from './courseToWrite';
import { titleSlug } from './courseLink';
import { beginsOn, courseView } from './courseView';
import { leavePlan } from './leavePlan';
import type { StoredCourse } from './StoredCourse';
import { openTo, tellOfAccess } from './tellOfAccess';

/** Paid groups of any community of the same creator. */
function plansOf(world: World, { creatorId }: StoredCommunity, productIds: string[]) {
  if (!isIdList(productIds)) badCourse('productIds');
  const plans = world.communities
    .filter((community) => community.creatorId === creatorId)
    .flatMap(({ groups }) => groups.filter(({ type }) => type === 'premium'));
  // Repeated ids count once, and a single id that matches no plan refuses the whole list instead
  // of being dropped.
  return [...new Set(productIds)].map(
    (id) => plans.find(({ productId }) => productId === id) ?? badCourse('productIds'),
  );
}

/** Communities of the same creator. A new one takes the right to write its courses. */
function listingOf(world: World, me: Person, home: StoredCommunity, course: StoredCourse, ids: string[]) {
  if (!isIdList(ids) || ids.length === 0) badCourse('communityIds');
  return [...new Set(ids)].map((id) => {
    const community = communityBy(world, id);
    if (community.creatorId !== home.creatorId)
      refuse(403, 'course.other_creator', 'A course shows only in communities of its own creator');
    // Staying listed asks for no further right. If A and B are sent and A is already there, only B
    // goes through mayManage.
    return course.listedIn.includes(community) ? community : mayManage(world, me, id, 'courses.manage');
  });
}

/**
 * Replaces the whole set of plans, which the caller must have checked. Going from A and B to B and
 * C, A is left, C is stamped with the present time and B keeps its earlier stamp. A plan that is
 * taken out and later put back is stamped anew.
 */
function setPlans(course: StoredCourse, plans: StoredGroup[]) {
  const left = course.plans.filter((plan) => !plans.includes(plan));
  // Only students whose source is 'plan' matter here; those who bought or enrolled do not hold the
  // course through a group.
  const begun = [...course.students].flatMap(([id, { source }]) => (source === 'plan' ? id : []));
  for (const plan of left)
    leavePlan(
      course,
      plan,
      begun.filter((id) => groupMember(plan, id)),
    );
  const added = plans.filter((plan) => !course.plans.includes(plan));
  for (const plan of added) course.planSince.set(plan.id, new Date().toISOString());
  course.plans = plans;
}

/** Nothing is written until all of it is found good. */
function write(world: World, community: StoredCommunity, course: StoredCourse, change: CourseChange) {
  const { price, planProductIds, ...plain } = change;
  // The copy is shallow, so lists and maps in it are still those of the stored course. Replace
  // them here, as pastSlugs does below, and do not change them in place before the last check.
  const next = { ...course, ...plain };
  next.description ||= null;
  mustNotBeTooDear([price?.pricePaise]);
  // An absent price leaves the old one, while null or 0 paise makes the course free. Otherwise
  // other fields of the old price survive: 49900 with an mrpPaise of 70000, changed to 39900,
  // still has 70000.
  if (price !== undefined)
    next.price = price?.pricePaise
      ? { ...course.price, pricePaise: price.pricePaise, billingRoute: price.billingRoute }
      : null;
  const plans = planProductIds && plansOf(world, community, planProductIds);
  if (plain.coverAssetId) {
    const cover = assetBy(world, plain.coverAssetId);
    if (!cover || !isPublic(cover)) badCourse('coverAssetId');
  }
  // Comes before the next check, so that one change can both set the price and publish.
  if (next.price) next.priceWaits = false;
  if (next.status === 'published' && next.priceWaits)
    refuse(409, 'course.price_waits', 'Set its price first, or choose Free');
  // True when a priced course ends up published and either the change names a status or there was
  // no price before. A new title, or another price on a course already sold, does not ask for
  // verification again.
  const goesOnSale = next.status === 'published' && next.price && (plain.status || !course.price);
  if (goesOnSale && !personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Verify yourself before you sell');
  // What was out before anybody noted since when does not begin anew after a while as a draft.
  if (course.status !== 'draft') next.outSince ??= new Date(0).toISOString();
  else if (next.status === 'published') next.outSince ??= new Date().toISOString();
  if (next.title !== course.title) next.pastSlugs = [...course.pastSlugs, titleSlug(course.title)];
  // Needs the old title and status to have been read by now. Plans come after it, since next still
  // carries the old list and would put it back.
  Object.assign(course, next);
  if (plans) setPlans(course, plans);
  if (change.drip !== undefined) countFromFirstDay(community, course);
}

/** Whoever has paid ahead has the groups that come with a course for all their days. Those of an earlier run keep theirs. */
function countFromFirstDay(community: StoredCommunity, course: StoredCourse) {
  const { productId, drip, students } = course;
  // Only the 'on_date' rule gives a first day; with any other rule, or none, moveStart gets null.
  const first = drip?.rule === 'on_date' ? (drip.date ?? null) : null;
  const waits = (buyerId: string) => beginsOn(course, students.get(buyerId)) !== '';
  moveStart(soldProduct(community, productId), first, waits);
}

on('POST /v1/communities/{communityId}/courses', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'courses.manage');
  const change = checkCourse(body, 'title');
  const course = blankCourse(community, nextId(), body.title);
  course.listedIn = listingOf(world, me, community, course, body.communityIds ?? [community.id]);
  // The status stands last, so a new course begins as a draft whatever the body says. It joins the
  // community's list only afterwards, and a refusal here leaves no half-made course behind.
  write(world, community, course, { ...change, status: 'draft' });
  coursesOf(community).unshift(course);
  return courseView(world, community, course, me.id);
});

on('PATCH /v1/communities/{communityId}/courses/{courseId}', ({ world, me, path, body }) => {
  const { community, course, view } = courseToWrite(world, me, path);
  // openTo has to run before write, as it reads the same object that write changes.
  const before = { ...course, open: openTo(course) };
  write(world, community, course, checkCourse(body));
  if (course.title !== before.title) renameOffers(world, course);
  tellOfAccess({ world, me, community }, course, before);
  return view();
});

on('PUT /v1/communities/{communityId}/courses/{courseId}/plans', ({ world, me, path, body }) => {
  const { community, course, view } = courseToWrite(world, me, path);
  const before = { ...course, open: openTo(course) };
  setPlans(course, plansOf(world, community, body?.productIds));
  tellOfAccess({ world, me, community }, course, before);
  return view();
});

on('PUT /v1/communities/{communityId}/courses/{courseId}/communities', ({ world, me, path, body }) => {
  const { community, course, view } = courseToWrite(world, me, path);
  course.listedIn = listingOf(world, me, community, course, body?.communityIds);
  return view();
});
