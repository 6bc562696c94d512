/*
 * Lists pictures of the creator form, plain, filled in, and with a text written by AI, plus two
 * gallery sections. The longer entries fill name and price first, then work on the details.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const route = `/gallery-forms?communityId=${demoId('community riverside')}`;
/**
 * Encoding is needed because the names hold spaces: Selling gate becomes Selling%20gate.
 */
const section = (name: string) =>
  ({ route: `/gallery?section=${encodeURIComponent(name)}`, as: 'creator' }) as const;

async function fill(page: Page) {
  await page.getByRole('textbox', { name: 'Name' }).fill('Sunday long run');
  await page.getByRole('textbox', { name: 'Price' }).fill('1299');
}

export const pictures: Pictures = {
  'creator form': { route, as: 'creator' },
  'creator form with details': {
    route,
    as: 'creator',
    act: async (page) => {
      await fill(page);
      // The details editor lives in an iframe, so it is reached through a frame locator. The click
      // gives it the focus that the keyboard typing below depends on.
      await page.frameLocator('iframe').getByRole('textbox').click();
      // Line breaks are typed as Enter, which leaves the caret in the last line when the list
      // button is pressed.
      await page.keyboard.type('Twelve easy kilometres.\nWater\nA cap');
      await page.getByRole('button', { name: /^(Bullet list|बिंदु)/ }).click();
    },
  },
  'creator form writes with AI': {
    route,
    as: 'creator',
    act: async (page) => {
      await fill(page);
      await page.getByRole('button', { name: /AI/ }).first().click();
      const sheet = page.getByRole('dialog');
      await sheet.getByRole('textbox').fill('12 km along the river\nchai at the end');
      await sheet.getByRole('button').last().click();
      // Waits for the live region inside the dialog, which ties the wait to the sheet and not to
      // the page behind it.
      await sheet.locator('[aria-live]').first().waitFor();
    },
  },
  'creator form gate': section('Selling gate'),
  'creator form niches': section('Niche create menu'),
};
