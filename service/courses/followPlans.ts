import { everySecond } from '../frame/everySecond';
import { DAY_MS } from '../frame/indiaDays';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import { hasByPlanSince, isOnlyInPlans, isOver } from './courseView';
import type { StoredCourse } from './StoredCourse';
import { allCourses, coursesOf } from './storedCourses';

/** Whoever learned through a plan keeps their record when they leave its group: it says since when they are out. */
everySecond((world) => {
  for (const { course } of allCourses(world))
    for (const [personId, student] of course.students) {
      if (student.source !== 'plan') continue;
      if (hasByPlanSince(course, personId)) student.endedAt = null;
      else student.endedAt ??= new Date().toISOString();
    }
});

const lately = () => new Date(Date.now() - 7 * DAY_MS).toISOString();

/** What came with a class of years ago was left as it is by its creator. */
const hasLostItsWayIn = (course: StoredCourse) =>
  !isOver(course) &&
  isOnlyInPlans(course) &&
  course.plans.every(({ archivedAt }) => archivedAt) &&
  course.plans.some(({ archivedAt }) => archivedAt! > lately());

const told = new WeakSet<StoredCourse>();

/** What came only with a group that has ended is still on show, and nobody can buy it. All its courses make one alert. */
everySecond((world) => {
  for (const community of world.communities) {
    const lost = coursesOf(community).filter((course) => {
      const isNews = hasLostItsWayIn(course);
      if (!isNews) told.delete(course);
      return isNews && !told.has(course);
    });
    const [first] = lost;
    if (!first) continue;
    for (const course of lost) told.add(course);
    const groups = new Set(lost.flatMap(({ plans }) => plans.map(({ name }) => `“${name}”`)));
    const names = [...groups].join(', ');
    const one = {
      en: `Nobody new can get this course: it came only with ${names}. Set a price, or add it to another group.`,
      hi: `अब यह कोर्स किसी नए को नहीं मिल सकता: यह सिर्फ़ ${names} के साथ मिलता था। इसका दाम रखें, या इसे किसी और ग्रुप में जोड़ें।`,
    };
    const several = {
      en: `Nobody new can get these courses: they came only with ${names}. Set prices, or add them to another group.`,
      hi: `अब ये कोर्स किसी नए को नहीं मिल सकते: ये सिर्फ़ ${names} के साथ मिलते थे। इनके दाम रखें, या इन्हें किसी और ग्रुप में जोड़ें।`,
    };
    const page = `/community/${community.id}/courses`;
    for (const personId of whoMay(community, 'courses.manage'))
      notify(world, personId, {
        type: 'course.no_way_in',
        title: asWritten(lost.map(({ title }) => title).join(', ')),
        body: lost.length > 1 ? several : one,
        link: `${page}/${lost.length > 1 ? 'manage' : `${first.id}/settings`}`,
        communityId: community.id,
      });
  }
});
