/*
 * Lists pictures of courses as their students meet them: the course page, the shelf, lessons of
 * each kind, certificates and ratings, with a few seen by the creator. `course` builds a route
 * from one name, `lesson` extends it, and `member` adds the person and, where needed, an action
 * such as answering a quiz badly.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

/**
 * The first word of the name must be the community's handle: `riverside five-weeks` gives
 * `community riverside` and `course riverside five-weeks`.
 */
const course = (name: string) =>
  `/community/${demoId(`community ${name.split(' ')[0]}`)}/courses/${demoId(`course ${name}`)}`;
/**
 * The lesson's phrase repeats the whole course name before the title, so equal titles in two
 * courses give different phrases.
 */
const lesson = (name: string, title: string) =>
  `${course(name)}/lessons/${demoId(`lesson ${name} ${title}`)}`;
/**
 * Without a second argument `act` is undefined, and the page is shown as it opens.
 */
const member = (route: string, act?: (page: Page) => Promise<void>): Pictures[string] => ({
  route,
  as: 'member',
  act,
});

const COUCH = 'riverside five-weeks';

/**
 * Answers the quiz so that it is not passed, then waits for the verdict. The answers stand in the
 * order of the questions, as each must be on screen when its turn comes.
 */
async function answersBadly(page: Page) {
  for (const answer of [/whole sentence/, /Sprint/, /^(True|सच)$/]) {
    await page.getByRole('radio', { name: answer }).click();
    const next = page.getByRole('button', { name: /Next question|अगला सवाल/ });
    // `isVisible` answers at once, without waiting. Where no Next button is shown, as is to be
    // expected on the last question, the loop simply goes on to the check below.
    if (await next.isVisible()) await next.click();
  }
  await page.getByRole('button', { name: /Check my|जवाब जाँचें/ }).click();
  await page.getByText(/Not yet|थोड़ा बाकी/).waitFor();
}

/**
 * A course seen from outside has no community in its route, so its address is written out here and
 * not built with `course`.
 */
export const pictures: Pictures = {
  'course of a student': member(course(COUCH)),
  'course for sale, dressed': member(course('riverside half-marathon')),
  'course for sale, outside': member(`/courses/${demoId('course chalk algebra')}`),
  'course only in a plan': member(course('chalk papers')),
  'course for its creator': { route: course('riverside winter'), as: 'creator' },
  'shelf of a member': member(`/community/${demoId('community riverside')}/courses`),
  'shelf, my courses': member('/my-courses'),
  'shelf, finished course': member(course('ledger first-salary')),
  'shelf, certificate': member(`${course('ledger first-salary')}/certificate`),
  'shelf, ended course': member(course('chalk fractions')),
  'shelf, course taken down': member(course('riverside lockdown')),
  'shelf, rating': member(`${course(COUCH)}/rate`, (page) =>
    page.getByRole('button', { name: '4 ★' }).click(),
  ),
  'shelf, students': { route: `${course(COUCH)}/students`, as: 'creator' },
  'shelf, refund': {
    route: `${course(COUCH)}/students`,
    as: 'creator',
    // Only the start of the name is matched, so the rest of the student's row may vary.
    act: (page) => page.getByRole('button', { name: /^Arjun/ }).click(),
  },
  'rating an event': member(
    `/community/${demoId('community riverside')}/events/${demoId('event riverside knees')}/rate`,
  ),
  'course devices': member(`${course(COUCH)}/devices`),
  'lesson film': member(lesson(COUCH, 'Why we start by walking'), (page) =>
    page.getByRole('button', { name: /^(Pause|रोकें)$/ }).click(),
  ),
  'lesson recording': { route: lesson(COUCH, 'A guided easy run'), as: 'creator' },
  'lesson document': {
    route: lesson(COUCH, 'Your plan for five weeks'),
    as: 'creator',
    // Nothing on the page is waited for by name here; three seconds are given for the document to
    // be drawn.
    act: (page) => page.waitForTimeout(3000),
  },
  'lesson assignment': member(lesson(COUCH, 'Film ten seconds of your run')),
  'lesson quiz': member(lesson(COUCH, 'Too fast or just right?')),
  'lesson quiz, judged': member(lesson(COUCH, 'Too fast or just right?'), answersBadly),
  'lesson on too many devices': member(lesson(COUCH, 'The talking pace')),
  'lesson locked': member(lesson('riverside hills', 'Coming down')),
};
