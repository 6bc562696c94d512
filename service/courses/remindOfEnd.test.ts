/** @jest-environment node */
import '../areas';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { communityBy } from '../world/access';
import { demoWorld } from '../world/demoWorld';
import { personId } from '../world/people';
import { DAY_MS } from '../frame/indiaDays';
import { coursesOf } from './storedCourses';
import { admit } from './students';

test('students hear once, three days before, that a course closes to them', () => {
  const world = demoWorld(() => undefined);
  const course = coursesOf(communityBy(world, demoId('community chalk')))[0]!;
  Object.assign(course, { accessEndsAt: null, expiresAfterDays: 30 });
  const arjun = personId('arjun');
  const told = (daysAgo: number) => {
    admit(course, arjun, 'purchase', new Date(Date.now() - daysAgo * DAY_MS).toISOString());
    for (let look = 0; look < 2; look++) runTasks(world);
    const all = notificationsOf(world).get(arjun) ?? [];
    return all.filter(({ type, link }) => type === 'course.ends' && link === `/courses/${course.id}`).length;
  };
  expect([20, 28, 31].map(told)).toEqual([0, 1, 1]);
});
