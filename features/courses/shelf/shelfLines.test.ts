/** @jest-environment node */
import type { Course } from '@/contract/courses';
import { demoId } from '@/service/frame/ids';
import { courseView } from '@/service/courses/courseView';
import { allCourses } from '@/service/courses/storedCourses';
import { type RunningService, startService } from '@/service/startService';
import { personId } from '@/service/world/people';
import { en } from '@/strings/en';

import { learningLine, offerLine, upNextOf } from './shelfLines';

let platform: RunningService;
beforeAll(async () => {
  platform = await startService();
});
afterAll(() => platform.stop());

function courseOf(name: string) {
  const { world } = platform.service;
  const { community, course } = allCourses(world).find(
    (each) => each.course.id === demoId(`course ${name}`),
  )!;
  return courseView(world, community, course, personId('arjun'));
}

const endsAt = (ms: number): Partial<Course> => ({
  access: { level: 'full', source: 'plan', endedAt: null, expiresAt: new Date(ms).toISOString() },
});
const includedInPlans = [{ productId: 'p', name: 'Gold' }];

test.each<[Partial<Course>, string]>([
  [{ includedInPlans }, ''],
  [{ includedInPlans, progressPercent: 0 }, ' · Included in Gold'],
  [endsAt(1), ' · 1 day left'],
  [endsAt(0), ''],
])('a learning card with %j', (change, end) => {
  const course = { ...courseOf('riverside five-weeks'), ...change };
  expect(learningLine(course, upNextOf(course), en, 0)).toBe(
    `Lesson 4 of 18: The first twenty minutes${end}`,
  );
});

test.each([
  ['riverside stretches', /^3 lessons · Free for members$/],
  ['riverside hills', /^3 lessons · 2 hrs · ₹299$/],
  ['chalk papers', /^3 lessons · 2 hrs · Included in /],
])('the row of %s', (name, line) => {
  expect(offerLine({ ...courseOf(name), durationSeconds: 7190 }, en, true)).toMatch(line);
});
