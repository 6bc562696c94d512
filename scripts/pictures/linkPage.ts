/*
 * Lists pictures of public creator pages, their previews and their editors. The same address is
 * opened as different people to show a visitor's or an owner's view. Entries with steps open a
 * dialog or another page and wait for it.
 */
import type { Page } from 'playwright-core';

import type { Pictures } from '../lib/picture';

/**
 * Exact matching matters, since a plain string would also match longer names that contain it. The
 * wait for the dialog keeps the step from ending while the sheet is still absent.
 */
const sheet = (button: string) => async (page: Page) => {
  await page.getByRole('button', { name: button, exact: true }).first().click();
  await page.getByRole('dialog').waitFor();
};

export const pictures: Pictures = {
  'link page, a creator’s public page': { route: '/discover/creator/meera', as: 'member' },
  'link page, joining from it': { route: '/discover/creator/vikram', as: 'newcomer' },
  'link page, for brands': {
    route: '/discover/creator/vikram',
    as: 'newcomer',
    act: async (page) => {
      await page.getByRole('button', { name: 'Brand deals' }).click();
      // The click starts a change of page, so the address is awaited before the pause that
      // follows.
      await page.waitForURL(/work-with-me/);
      await page.waitForTimeout(800);
    },
  },
  'link page, reviews': { route: '/discover/creator/meera', as: 'member', act: sheet('See all') },
  'link page, a false creator': {
    route: '/discover/creator/meera',
    as: 'member',
    act: sheet('Report a false creator'),
  },
  'link page, one’s own public page': { route: '/discover/creator/meera', as: 'creator' },
  'link page, preview of a creator': { route: '/growth/page-preview', as: 'creator' },
  'link page, preview of a member': { route: '/growth/page-preview', as: 'member' },
  'link page, a creator’s editor': { route: '/growth/my-page', as: 'creator' },
  'link page, a block': {
    route: '/growth/my-page',
    as: 'creator',
    act: async (page) => {
      await page.getByRole('button', { name: /^One thing put forward/ }).click();
      await page.getByRole('dialog').waitFor();
    },
  },
  'link page, a member’s editor': { route: '/growth/my-page', as: 'member' },
  'link page, a member’s first link': {
    route: '/growth/my-page',
    as: 'member',
    // The steps build on each other: a name is taken, a first link is filled in and saved, and
    // then a second one is begun. The picture therefore shows the dialog of the second link with
    // the first already saved.
    act: async (page) => {
      await page.getByRole('button', { name: 'Take it' }).click();
      await page.getByRole('button', { name: 'Add Instagram' }).click();
      await page.getByRole('textbox', { name: 'Instagram' }).fill('arjun.runs');
      // Without exact, Save would also fit any button whose name contains the word.
      await page.getByRole('button', { name: 'Save', exact: true }).click();
      await page.getByRole('button', { name: 'Add YouTube' }).click();
      await page.getByRole('dialog').waitFor();
    },
  },
  'link page, links of communities': { route: '/growth/links', as: 'creator' },
};
