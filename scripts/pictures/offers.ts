/*
 * Pictures offers inside two groups as a member sees them, and the offer form as a creator sees
 * it, once untouched and once filled in by a short run of clicks.
 */
import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const group = (key: string) =>
  `/community/${demoId('community riverside')}/groups/${demoId(`group riverside ${key}`)}`;

/**
 * The order follows the form: choose what is on offer, switch to a percentage, then fill the
 * percent field that this choice calls for.
 */
async function discount(page: Page) {
  await page.getByRole('radio', { name: /^Couch to 5K/ }).click();
  await page.getByText(/^% /).click();
  await page.getByRole('textbox', { name: /Percent|प्रतिशत/ }).fill('20');
}

/** `--height 5000` shows most of a chat's cards. */
export const pictures: Pictures = {
  'offers in a chat': { route: group('stall'), as: 'member' },
  'offers in a channel': { route: group('board'), as: 'member' },
  'offer form': { route: `${group('stall')}?offer=1`, as: 'creator' },
  'offer form with a discount': { route: `${group('stall')}?offer=1`, as: 'creator', act: discount },
};
