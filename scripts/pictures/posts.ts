import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const group = (key: string) =>
  `/community/${demoId('community riverside')}/groups/${demoId(`group riverside ${key}`)}`;

/** Opens the menu of the post with these words. */
const hold = (words: string) => async (page: Page) => {
  await page.getByText(words).first().click({ button: 'right' });
  await page.waitForTimeout(400);
};

const sunrise = '86 of us this morning';

const openComments = (words: string) => async (page: Page) => {
  await page.getByText(words).first().waitFor();
  await page
    .getByRole('button', { name: /comments|कमेंट/ })
    .last()
    .click();
  await page.waitForTimeout(800);
};

const pick = (row: RegExp) => async (page: Page) => {
  await hold('Same steps')(page);
  await page.getByRole('button', { name: row }).or(page.getByRole('menuitem', { name: row })).click();
  await page.waitForTimeout(700);
};

export const pictures: Pictures = {
  'post menu of a member': { route: group('crew'), as: 'member', act: hold('Same steps') },
  'post menu of its creator': { route: group('crew'), as: 'creator', act: hold('Same steps') },
  'post report': { route: group('crew'), as: 'member', act: pick(/^(Report|रिपोर्ट)/) },
  'post move': { route: group('crew'), as: 'creator', act: pick(/^(Move|दूसरी|भेजें|कहीं)/) },
  'post phrase': { route: group('crew'), as: 'creator', act: pick(/^(Hold posts|इन शब्दों)/) },
  'post restrict': { route: group('crew'), as: 'creator', act: pick(/^(Stop them|इन्हें|पोस्ट करने)/) },
  'post delete': { route: group('crew'), as: 'creator', act: pick(/^(Delete|सबके|हटाएँ)/) },
  'post comments': { route: group('updates'), as: 'member', act: openComments(sunrise) },
};
