/*
 * Lists pictures of the pages on which a creator writes a course: its list, modules, lessons,
 * quizzes and settings. Routes are put together from the course outwards, and `creator` adds the
 * person and the buttons to press, in order, before the picture.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const courses = `/community/${demoId('community riverside')}/courses`;
const course = (key: string, below: string) => `${courses}/${demoId(`course riverside ${key}`)}/${below}`;
/**
 * The id is made from the module's full title, `Week 5: The day`, so the title here must be kept
 * letter for letter.
 */
const week = course('five-weeks', `module/${demoId('module riverside five-weeks Week 5: The day')}`);

/**
 * Lessons are found by title too, always within `five-weeks`; a lesson of another course needs a
 * phrase of its own.
 */
const lesson = (title: string) => demoId(`lesson riverside five-weeks ${title}`);

/**
 * Without any patterns the loop does nothing and the page is shown as it opens. Each pattern
 * presses the first button that fits, after the press before it has finished.
 */
const creator = (route: string, ...presses: RegExp[]): Pictures[string] => ({
  route,
  as: 'creator',
  act: async (page: Page) => {
    for (const name of presses) await page.getByRole('button', { name }).first().click();
  },
});

export const pictures: Pictures = {
  'writing list': creator(`${courses}/manage`),
  'writing tab': creator('/courses'),
  'writing new': creator(`${courses}/new`),
  'writing course': creator(course('five-weeks', 'edit')),
  'writing publish': creator(course('winter', 'edit'), /^(Publish|पब्लिश करें)$/),
  'writing module sheet': creator(course('winter', 'edit'), /Add module|मॉड्यूल जोड़ें/),
  'writing module': creator(week),
  'writing order': creator(week, /Reorder|क्रम बदलें/),
  'writing settings': creator(course('five-weeks', 'settings')),
  'writing lesson new': creator(course('five-weeks', 'lessons/new/edit')),
  'writing lesson task': creator(
    course('five-weeks', `lessons/${lesson('Film ten seconds of your run')}/edit`),
  ),
  'writing lesson quiz': creator(course('five-weeks', `quiz/${lesson('Too fast or just right?')}`)),
  'writing lesson structure': creator('/gallery?section=CourseStructure', /^\+\s(Quiz|क्वि)/),
  'writing lesson setup': {
    route: '/gallery?section=CourseStructure',
    as: 'creator',
    // Settings is a radio here, and `creator` presses only buttons, so this entry is written out
    // in full.
    act: (page) => page.getByRole('radio', { name: /Settings|सेटिंग/ }).click(),
  },
  'writing show in': creator(course('five-weeks', 'show-in')),
};
