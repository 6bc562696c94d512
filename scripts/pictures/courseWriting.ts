import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const courses = `/community/${demoId('community riverside')}/courses`;
const course = (key: string, below: string) => `${courses}/${demoId(`course riverside ${key}`)}/${below}`;
const week = course('five-weeks', `module/${demoId('module riverside five-weeks Week 5: The day')}`);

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
  'writing show in': creator(course('five-weeks', 'show-in')),
};
