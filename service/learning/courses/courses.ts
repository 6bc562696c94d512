/*
 * Lets people look at courses, join them and play their lessons, and lets a course be sold. The
 * routes find a course together with its community and leave access and locks to the functions
 * that build the views. A free course is joined through the enrol route, a paid one when its sale
 * calls `paid`; both end in `admit`. On load the code also puts its handlers into `sold.course`
 * and a rule into `opensFiles`.
 */
import { assetView } from '../../assetContent';
import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { type Sale, sold } from '../../money/sold';
import { assetBy, opensFiles } from '../../storedAssets';
import { may, mayManage, mySide } from '../../world/access';
import type { Person } from '../../world/Person';
import type { World } from '../../world/World';
import { coursesOf, publishedCourses } from '../storedCourses';
import { accessOf, completions, courseRow, courseView, shownLessons } from './courseView';
import type { StoredCourse } from './StoredCourse';

const TICKET_MS = 3_600_000;

const allCourses = (world: World) =>
  world.communities.flatMap((community) => coursesOf(community).map((course) => ({ community, course })));

/** A published course is for everyone to look at; a student keeps the page of one that was taken down. */
function courseBy(world: World, me: Person, courseId: string) {
  const found = allCourses(world).find(({ course }) => course.id === courseId);
  const isSeen =
    found &&
    (found.course.status === 'published' ||
      found.course.students.has(me.id) ||
      may(found.community, me.id, 'courses.manage'));
  return isSeen ? found : refuse(404, 'course.not_found', 'This is no longer there');
}

/** Whoever comes back goes on where they were. */
function admit({ students }: StoredCourse, personId: string, source: string) {
  const enrolledAt = new Date().toISOString();
  // The order matters: blank progress and stars give way to what the student already has, while
  // source and start are set anew and an earlier end is cleared.
  students.set(personId, {
    progress: new Map(),
    stars: null,
    ...students.get(personId),
    source,
    enrolledAt,
    endedAt: null,
  });
}

/**
 * Without `accessEndsAt` a published course stays open; the very moment of the end already counts
 * as over.
 */
const isOver = ({ status, accessEndsAt }: StoredCourse) =>
  status !== 'published' || (!!accessEndsAt && Date.parse(accessEndsAt) <= Date.now());

on('GET /v1/courses/{courseId}', ({ world, me, path }) => {
  const { community, course } = courseBy(world, me, path.courseId);
  return courseView(community, course, me.id);
});

on('GET /v1/communities/{communityId}/courses/catalogue', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return { courses: publishedCourses(community).map((course) => courseRow(community, course, me.id)) };
});

on('GET /v1/communities/{communityId}/courses', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'courses.manage');
  return { courses: coursesOf(community).map((course) => courseRow(community, course, me.id)) };
});

on('GET /v1/me/courses', ({ world, me }) => ({
  courses: allCourses(world)
    .filter(({ community, course }) => accessOf(community, course, me.id).level === 'full')
    .map(({ community, course }) => {
      // 100 percent needs at least one shown lesson, so there is a latest completion to take as
      // the time it was finished.
      const row = courseRow(community, course, me.id);
      return {
        ...row,
        finishedAt: row.progressPercent === 100 ? completions(course, me.id).toSorted().at(-1)! : null,
      };
    }),
}));

on('POST /v1/courses/{courseId}/enrol', ({ world, me, path }) => {
  const { community, course } = courseBy(world, me, path.courseId);
  mySide(world, me, community.id);
  // Whoever has access already gets the view back without a new start; `admit` would otherwise
  // reset their dates.
  if (accessOf(community, course, me.id).level === 'none') {
    if (isOver(course)) refuse(409, 'course.closed', 'This course takes no new students');
    if (course.price?.pricePaise) refuse(402, 'course.payment_required', 'Buy the course first');
    admit(course, me.id, 'enrol');
  }
  return courseView(community, course, me.id);
});

on('POST /v1/courses/{courseId}/lessons/{lessonId}/play', ({ world, me, path, origin }) => {
  const { community, course } = courseBy(world, me, path.courseId);
  // Read through the same view as the outline, so drafts, locks and hidden assets follow the same
  // rules here.
  const lessons = courseView(community, course, me.id).modules.flatMap((module) => module.lessons);
  const lesson =
    lessons.find(({ id }) => id === path.lessonId) ??
    refuse(404, 'lesson.not_found', 'This is no longer there');
  // A lesson that waits is `locked` as well, so this has to come first for the reader to learn
  // when it opens.
  if (lesson.dripLocked)
    refuse(403, 'lesson.not_released', 'This lesson opens later', { unlocksAt: lesson.unlocksAt });
  if (lesson.locked) refuse(403, 'course.no_access', 'This lesson is not open to you');
  const asset = lesson.assetId && assetBy(world, lesson.assetId);
  if (!asset) return { asset: null };
  const { downloadUrl = '', kind } = assetView(world, asset, origin);
  const expiresAt = new Date(Date.now() + TICKET_MS).toISOString();
  return { asset: { url: downloadUrl, kind: kind === 'file' ? lesson.kind : kind, expiresAt } };
});

// A file found just in draft lessons is not opened by this rule, even for the creator. For the
// others a locked lesson has no `assetId` in the view and so does not match.
opensFiles.push((world, personId, asset) =>
  allCourses(world).some(
    ({ community, course }) =>
      (course.status === 'published' || may(community, personId, 'courses.manage')) &&
      shownLessons(course).some(({ assetId }) => assetId === asset.id) &&
      courseView(community, course, personId).modules.some(({ lessons }) =>
        lessons.some(({ assetId }) => assetId === asset.id),
      ),
  ),
);

const courseOfSale = ({ world, item }: Sale) =>
  allCourses(world).find(({ course }) => course.productId === item.productId)?.course;

sold.course = {
  find(world, productId, me) {
    const found = allCourses(world).find(({ course }) => course.productId === productId);
    // A course that is closed is not offered for sale; a sale that is paid after that still admits
    // below, as `paid` does not ask again.
    if (!found || isOver(found.course)) return undefined;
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
      community,
      owned: community.creatorId !== me.id && accessOf(community, course, me.id).level !== 'none',
    };
  },
  paid(sale) {
    const course = courseOfSale(sale);
    if (course) admit(course, sale.buyer.id, 'purchase');
  },
  undone(sale) {
    const student = courseOfSale(sale)?.students.get(sale.buyer.id);
    // An order that was never paid gave no place, so undoing it must not end one that came another
    // way.
    if (student && sale.order.paidAt) student.endedAt = new Date().toISOString();
  },
};
