/*
 * Pictures the forms for writing posts, polls, words, quizzes and streams, plus two pages of
 * another community seen by a moderator. Two forms are filled in first by functions that type
 * text, attach a file or mark an answer, so the picture shows them in use.
 */
import { readFileSync } from 'node:fs';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { pictureFile, pictureKey } from '@/service/world/pictures';

import type { Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;

/**
 * Fills the text first, then attaches a photo, and ends by opening the tidy-up, which has the
 * lower-case sentence to work on.
 */
async function writePost(page: Page) {
  await page
    .getByRole('textbox')
    .first()
    .fill('sunday we start at the bridge. route: https://example.com/route');
  // Starts listening before the click and is deliberately not awaited here: the chooser opens
  // during the click, and awaiting it first would hang, as nothing would have opened it.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /Photo or video|फ़ोटो या वीडियो/ }).click();
  const buffer = readFileSync(pictureFile(pictureKey('scenes/river-bridge')!)!);
  // Hands the file over from memory, with its own name and type, once the chooser has arrived.
  await (await chooser).setFiles({ name: 'bridge.webp', mimeType: 'image/webp', buffer });
  await page.getByText(/Tidy up|सँवार दें/).click();
}

/**
 * Text number n goes into text box number n, so the order of the list must match the form. The
 * loop in the code prints 0 and then 4, which is the first answer given, and the first radio is
 * marked to go with it.
 */
async function writeQuiz(page: Page) {
  const texts = ['What does this print?', 'for i in range(2):\n    print(i * 4)', '0 4', '4 8'];
  for (const [at, text] of texts.entries()) await page.getByRole('textbox').nth(at).fill(text);
  await page.getByRole('radio').first().click();
}

export const pictures: Pictures = {
  'posting a post': { route: `${riverside}/new-post?at=2031-03-10 09:00`, as: 'creator', act: writePost },
  'posting where': {
    route: `${riverside}/new-post`,
    as: 'creator',
    act: (page) => page.getByText(/^Post in|में पोस्ट करें/).click(),
  },
  'posting a poll': { route: `${riverside}/new-poll?pickGroup=1`, as: 'creator' },
  'posting a word': { route: `${riverside}/word/new`, as: 'creator' },
  'posting a quiz': { route: `${riverside}/quiz/new`, as: 'creator', act: writeQuiz },
  'posting, as members see it': {
    route: `/community/${demoId('community promptly')}/groups/${demoId('group promptly updates')}`,
    as: 'moderator',
  },
  'posting a stream': { route: `${riverside}/streams/new`, as: 'creator' },
  'posting streams': { route: `/community/${demoId('community promptly')}/streams`, as: 'moderator' },
};
