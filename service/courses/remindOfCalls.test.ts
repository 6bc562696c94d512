/** @jest-environment node */
import '../areas';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { notificationsOf } from '../people/notifications';
import { communityBy } from '../world/access';
import { demoWorld } from '../world/demoWorld';
import { personId } from '../world/people';
import { coursesOf } from './storedCourses';
import { admit } from './students';
import { weeklyCallsOf } from './weeklyCall';

afterEach(() => jest.useRealTimers());

test('students hear once of each weekly live call, ten minutes before it or an hour without a link', () => {
  jest.useFakeTimers({ now: Date.parse('2027-03-06T12:00:00+05:30') });
  const world = demoWorld(() => undefined);
  const chalk = communityBy(world, demoId('community chalk'));
  const course = coursesOf(chalk)[0]!;
  const [arjun, neha] = [personId('arjun'), personId('neha')];
  admit(course, arjun, 'purchase');
  admit(course, neha, 'purchase').endedAt = new Date().toISOString();
  const toldAt = (time: string, url: string | null, who = arjun) => {
    course.liveCall = { day: '5', time: '19:00', url };
    jest.setSystemTime(Date.parse(`${time}:00+05:30`));
    for (let look = 0; look < 2; look++) runTasks(world);
    const all = notificationsOf(world).get(who) ?? [];
    return all.filter(({ type, link }) => type === 'course.reminder' && link === `/courses/${course.id}`)
      .length;
  };
  const link = 'https://meet.google.com/dou-bts';
  expect(toldAt('2027-03-06T18:49', link)).toBe(0);
  expect(toldAt('2027-03-06T18:50', link)).toBe(1);
  expect(toldAt('2027-03-13T18:00', null)).toBe(2);
  expect(toldAt('2027-03-13T18:50', link, neha)).toBe(0);
  // Whoever waits for the first day would be there alone; those of the last run go on.
  const dev = personId('dev');
  course.drip = { rule: 'on_date', date: '2027-04-01T00:00:00+05:30' };
  admit(course, dev, 'purchase');
  const held = () => weeklyCallsOf(chalk, 14).filter((each) => each.course === course).length;
  expect([toldAt('2027-03-20T18:50', link), toldAt('2027-03-20T18:50', link, dev), held()]).toEqual([
    2, 0, 0,
  ]);
  Object.assign(course.students.get(arjun)!, { begunAt: '2027-03-06T12:00:00.000Z', waits: false });
  expect([toldAt('2027-03-27T18:50', link), toldAt('2027-03-27T18:50', link, dev), held()]).toEqual([
    3, 0, 2,
  ]);
  expect(toldAt('2027-04-03T18:50', link, dev)).toBe(1);
});
