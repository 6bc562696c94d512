/*
 * Makes and changes courses: their details, price, status, the paid groups they come with and the
 * communities they are listed in. Creating and patching both go through `write`, which checks the
 * request before it fills in the stored course; plans and listings also have routes of their own.
 * A patch is compared with the access that students had before it, and those whom it closes to,
 * opens to again or ends sooner for are notified. That is why the old access has to be read first.
 */
import type { CourseChange } from '@/contract/courseWrites';
import { nextId } from '../../frame/ids';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { asWritten, inOneText, type Words } from '../../frame/words';
import { mustNotBeTooDear } from '../../money/checkPrice';
import { dateWords } from '../../people/beforeStart';
import { notify } from '../../people/notifications';
import { assetBy, isPublic } from '../../uploads/storedAssets';
import { communityBy, groupMember, isStaff, mayManage, personBy } from '../../world/access';
import type { Person } from '../../world/Person';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { StoredGroup } from '../../world/StoredGroup';
import type { World } from '../../world/World';
import { coursesOf } from '../storedCourses';
import { blankCourse } from './blankCourse';
import { badCourse, checkCourse, isIdList } from './checkCourse';
import { courseToWrite } from './courseToWrite';
import { titleSlug } from './courseLink';
import { courseView, learnerAccess, pausedMs } from './courseView';
import { leavePlan } from './leavePlan';
import { noteHeard } from './remindOfEnd';
import type { StoredCourse } from './StoredCourse';

/** Paid groups of any community of the same creator. */
function plansOf(world: World, { creatorId }: StoredCommunity, productIds: string[]) {
  if (!isIdList(productIds)) badCourse('productIds');
  const plans = world.communities
    .filter((community) => community.creatorId === creatorId)
    .flatMap(({ groups }) => groups.filter(({ type }) => type === 'premium'));
  // Duplicates collapse into one, and a single unknown id refuses the whole list.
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
    // Where it is listed already no further right is needed, so a helper can send the old list
    // back with one community added.
    return course.listedIn.includes(community) ? community : mayManage(world, me, id, 'courses.manage');
  });
}

/** Whoever pays for a plan may have come for a course that they had yet to begin. */
function tellWithout(world: World, course: StoredCourse, plan: StoredGroup) {
  // Asked after `setPlans` has put in the new list, so an unpriced course that has just left its
  // last plan counts as free and nobody is told.
  const isFree = !course.price?.pricePaise && course.plans.length === 0;
  if (course.status !== 'published' || isFree) return;
  const community = world.communities.find(({ groups }) => groups.includes(plan))!;
  for (const { personId } of plan.members)
    if (learnerAccess(course, personId).level === 'none' && !isStaff(community, personId))
      notify(world, personId, {
        type: 'course.left_plan',
        title: asWritten(community.name, plan.name),
        body: {
          en: `“${course.title}” no longer comes with this group. Ask the creator about it`,
          hi: `“${course.title}” अब इस ग्रुप के साथ नहीं मिलता। इसके बारे में क्रिएटर से पूछें`,
        },
        link: `/courses/${course.id}`,
        communityId: community.id,
      });
}

/** Whoever began a course through a plan keeps it when it leaves that plan. */
function setPlans(world: World, course: StoredCourse, plans: StoredGroup[]) {
  const left = course.plans.filter((plan) => !plans.includes(plan));
  // `source` tells who came in through a plan, but not which one; membership of the group narrows
  // it down for each plan.
  const begun = [...course.students].flatMap(([id, { source }]) => (source === 'plan' ? id : []));
  for (const plan of left)
    leavePlan(
      course,
      plan,
      begun.filter((id) => groupMember(plan, id)),
    );
  // This has to come before `course.plans` is replaced: a plan that stays keeps the time it was
  // added, and a new one gets the present time.
  for (const plan of plans)
    if (!course.plans.includes(plan)) course.planSince.set(plan.id, new Date().toISOString());
  course.plans = plans;
  for (const plan of left) tellWithout(world, course, plan);
}

/** Nothing is written until all of it is found good. */
function write(world: World, community: StoredCommunity, course: StoredCourse, change: CourseChange) {
  const { price, planProductIds, ...plain } = change;
  // A shallow copy: its maps are still those of the stored course, so nested values are replaced
  // below and not changed in place.
  const next = { ...course, ...plain };
  next.description ||= null;
  mustNotBeTooDear([price?.pricePaise]);
  // Left out, the price stays. Null or 0 makes the course free, and a new amount keeps the other
  // fields of the old price, such as `mrpPaise`.
  if (price !== undefined)
    next.price = price?.pricePaise
      ? { ...course.price, pricePaise: price.pricePaise, billingRoute: price.billingRoute }
      : null;
  // Looked up now, while a bad id can still refuse the whole change; they are set after the rest
  // is written.
  const plans = planProductIds && plansOf(world, community, planProductIds);
  if (plain.coverAssetId) {
    const cover = assetBy(world, plain.coverAssetId);
    if (!cover || !isPublic(cover)) badCourse('coverAssetId');
  }
  // This comes before the next check, so one request can set the price and publish.
  if (next.price) next.priceWaits = false;
  if (next.status === 'published' && next.priceWaits)
    refuse(409, 'course.price_waits', 'Set its price first, or choose Free');
  // The creator must be verified when the request itself names the status, or when a published
  // course had no price until now. Going from 500 to 700 on one that is already out passes without
  // it.
  const goesOnSale = next.status === 'published' && next.price && (plain.status || !course.price);
  if (goesOnSale && !personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Verify yourself before you sell');
  // What was out before anybody noted since when does not begin anew after a while as a draft.
  if (course.status !== 'draft') next.outSince ??= new Date(0).toISOString();
  else if (next.status === 'published') next.outSince ??= new Date().toISOString();
  // The slug of the title before this one is added, so after two renames both older slugs are
  // kept.
  if (next.title !== course.title) next.pastSlugs = [...course.pastSlugs, titleSlug(course.title)];
  Object.assign(course, next);
  // Last, because the messages to plan members read the new status, price and title from the
  // course.
  if (plans) setPlans(world, course, plans);
}

/** No money moves by itself: whoever has bought it reads whom to ask. */
const withMoney = ({ title }: StoredCourse, source: string | null) =>
  source === 'purchase'
    ? inOneText([asWritten(title), 'Ask the creator about what you paid'])
    : asWritten(title);

/** Its creator, who sells it, hears of it as well when a helper did it. */
function takeDown(world: World, me: Person, community: StoredCommunity, course: StoredCourse) {
  course.takenDownAt = new Date().toISOString();
  const tell = (personId: string, body: Words) =>
    notify(world, personId, {
      type: 'course.archived',
      title: { en: 'A course of yours was taken down', hi: 'आपका एक कोर्स हटा दिया गया' },
      body,
      link: `/courses/${course.id}`,
      communityId: community.id,
    });
  for (const [personId, { endedAt, source }] of course.students)
    if (!endedAt) tell(personId, withMoney(course, source));
  if (course.outSince && me.id !== community.creatorId) tell(community.creatorId, asWritten(course.title));
}

/** Whoever had it when it was taken down goes on with all their days. */
function bringBack(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  before: ReturnType<typeof accessNow>,
) {
  const theirs = [...course.students].filter(([personId]) => before.get(personId)?.level === 'full');
  // The pause is worked out while `takenDownAt` is still set; the new access is read after it has
  // been cleared, in a second loop.
  for (const [, student] of theirs) student.pausedMs = pausedMs(student, course);
  course.takenDownAt = undefined;
  for (const [personId, student] of theirs) {
    const { level, expiresAt } = learnerAccess(course, personId);
    if (level !== 'full') continue;
    if (expiresAt) noteHeard(student, expiresAt);
    const day = expiresAt && dateWords(expiresAt);
    const title = asWritten(course.title);
    notify(world, personId, {
      type: 'course.back',
      title: { en: 'A course of yours is back', hi: 'आपका एक कोर्स वापस आ गया है' },
      body: day ? inOneText([title, { en: `Open until ${day.en}`, hi: `${day.hi} तक खुला है` }]) : title,
      link: `/courses/${course.id}`,
      communityId: community.id,
    });
  }
}

const accessNow = (course: StoredCourse) =>
  new Map([...course.students.keys()].map((id) => [id, learnerAccess(course, id)]));

/** Those whom it closes to sooner than they knew. */
function tellSoonerEnd(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  before: ReturnType<typeof accessNow>,
) {
  for (const [personId, { expiresAt, endedAt }] of accessNow(course)) {
    const was = before.get(personId);
    const end = expiresAt ?? endedAt;
    // Skips those who had no full access, those with no end now, and those whose old end was no
    // later. From day 60 to day 30 is told, from 30 to 60 is not, and from no end to day 30 is.
    if (was?.level !== 'full' || !end || (was.expiresAt && was.expiresAt <= end)) continue;
    noteHeard(course.students.get(personId)!, end);
    const day = dateWords(end);
    notify(world, personId, {
      type: 'course.closes',
      title: endedAt
        ? { en: 'A course of yours has closed', hi: 'आपका एक कोर्स बंद हो गया' }
        : { en: `A course of yours closes on ${day.en}`, hi: `आपका एक कोर्स ${day.hi} को बंद हो जाएगा` },
      body: withMoney(course, was.source),
      link: `/courses/${course.id}`,
      communityId: community.id,
    });
  }
}

on('POST /v1/communities/{communityId}/courses', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'courses.manage');
  const change = checkCourse(body, 'title');
  const course = blankCourse(community, nextId(), body.title);
  course.listedIn = listingOf(world, me, community, course, body.communityIds ?? [community.id]);
  // A new course starts as a draft whatever the body says, and joins the community's list only
  // when this has passed.
  write(world, community, course, { ...change, status: 'draft' });
  coursesOf(community).unshift(course);
  return courseView(world, community, course, me.id);
});

on('PATCH /v1/communities/{communityId}/courses/{courseId}', ({ world, me, path, body }) => {
  const { community, course, view } = courseToWrite(world, me, path);
  // `write` changes the course in place, so its status and the access of its students are noted
  // first.
  const before = { status: course.status, access: accessNow(course) };
  write(world, community, course, checkCourse(body));
  // Here out means not archived, so a draft counts as out too.
  const [wasOut, isOut] = [before, course].map(({ status }) => status !== 'archived');
  if (wasOut && !isOut) takeDown(world, me, community, course);
  if (isOut && !wasOut) bringBack(world, community, course, before.access);
  if (isOut) tellSoonerEnd(world, community, course, before.access);
  return view();
});

on('PUT /v1/communities/{communityId}/courses/{courseId}/plans', ({ world, me, path, body }) => {
  const { community, course, view } = courseToWrite(world, me, path);
  // The list sent replaces the old one: a plan that is missing from it is taken off the course.
  setPlans(world, course, plansOf(world, community, body?.productIds));
  return view();
});

on('PUT /v1/communities/{communityId}/courses/{courseId}/communities', ({ world, me, path, body }) => {
  const { community, course, view } = courseToWrite(world, me, path);
  course.listedIn = listingOf(world, me, community, course, body?.communityIds);
  return view();
});
