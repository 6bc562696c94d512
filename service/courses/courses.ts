import { checkText, checkWhole } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { membershipOf, mustBeStaff, mySide } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredCourse } from './StoredCourse';
import { allCourses, coursesOf } from './storedCourses';
import { courseBy } from './courseBy';
import { accessOf, courseRow, courseView, finishedAt, isOnlyInPlans, isOver, isShownTo } from './courseView';
import { admit, certify, learnerOf } from './students';
import { tellTeacher } from './tellTeacher';

/*
 * Courses:
 *
 * 1. A course that you have bought stays open for as long as you were promised, however it is sold later, unless its
 *    creator sets a last day for everyone. If it came with a certificate, you can still earn that.
 * 2. One that comes with a group is open while you are in that group, and opens step by step from the day on which both
 *    you and the course were there.
 * 3. Whoever has begun a course, or has had a week to, goes on with it: what is open to them stays open, whatever days or
 *    places its lessons get. They keep it when their group no longer has it, and the others hear that it closes to them.
 * 4. While a course is taken down, its days stand still.
 * 5. You hear three days before a course closes to you, and at once when that day comes earlier, or when such a day is
 *    taken back.
 * 6. Your days begin with the first lesson of the run that you have paid for. You hear of that one if you came before it,
 *    of another first day, and of the next lesson once you have done all that was there.
 * 7. Each save of a course brings its students one alert at most.
 * 8. Its weekly live call rings before it begins, as a class does, from the first day of the course on.
 */

on('GET /v1/courses/{courseId}', ({ world, me, path }) => {
  const { community, course } = courseBy(world, me, path.courseId);
  // Certificates may have been switched on, or the last open lesson taken out, since the last report.
  certify(course, me.id);
  return courseView(world, community, course, me.id);
});

on('GET /v1/communities/{communityId}/courses/catalogue', ({ world, me, path }) => {
  const here = mySide(world, me, path.communityId);
  // One that is over names no price to whoever could not buy it any more.
  const isTheirs = (community: StoredCommunity, course: StoredCourse) =>
    course.students.has(me.id) || accessOf(community, course, me.id).level !== 'none';
  return {
    courses: allCourses(world)
      .filter(
        ({ community, course }) => course.listedIn.includes(here) && isShownTo(community, course, me.id),
      )
      .filter(({ community, course }) => !isOver(course) || isTheirs(community, course))
      .map(({ community, course }) => courseRow(community, course, me.id)),
  };
});

on('GET /v1/communities/{communityId}/courses', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  return { courses: coursesOf(community).map((course) => courseRow(community, course, me.id)) };
});

on('GET /v1/me/courses', ({ world, me }) => ({
  courses: allCourses(world).flatMap(({ community, course }) => {
    const row = courseRow(community, course, me.id);
    // Whoever has begun a course keeps it while it is a draft again, and its page when it was taken down.
    const isOut = course.status === 'published' || course.students.has(me.id);
    const isMine = (row.access.level === 'full' && isOut) || row.certificateCode;
    return isMine ? { ...row, finishedAt: finishedAt(course, me.id) } : [];
  }),
}));

on('POST /v1/courses/{courseId}/enrol', ({ world, me, path }) => {
  const { community, course } = courseBy(world, me, path.courseId);
  mySide(world, me, (course.listedIn.find((each) => membershipOf(each, me.id)) ?? community).id);
  if (accessOf(community, course, me.id).level === 'none') {
    if (isOver(course)) refuse(409, 'course.closed', 'This course takes no new students');
    if (course.price?.pricePaise) refuse(403, 'course.payment_required', 'Buy the course first');
    if (isOnlyInPlans(course)) refuse(403, 'course.plan_required', 'This course comes with a plan');
    admit(course, me.id, 'enrol');
    tellTeacher(world, community, course, 'course.enrolled', {
      en: `${me.displayName} joined a course`,
      hi: `कोर्स में नए छात्र: ${me.displayName}`,
    });
  }
  return courseView(world, community, course, me.id);
});

on('POST /v1/courses/{courseId}/rate', ({ world, me, path, body }) => {
  const { community, course } = courseBy(world, me, path.courseId);
  if (!courseRow(community, course, me.id).canRate)
    refuse(403, 'course.cannot_rate', 'Finish a lesson before you rate the course');
  const stars = checkWhole(body, 'stars', { min: 1, max: 5 });
  const note = (body.note && checkText(body, 'note', { min: 0, max: 1000 })) || null;
  const rating = { stars, note, showName: body.showName === true };
  Object.assign(learnerOf(course, me.id), { rating, ratedAt: new Date().toISOString() });
  tellTeacher(world, community, course, 'course.rated', {
    en: `${me.displayName} gave ${stars} of 5 stars`,
    hi: `${me.displayName} ने 5 में से ${stars} स्टार दिए`,
  });
  return courseView(world, community, course, me.id);
});
