/*
 * Pictures one gallery page, as it loads and with its dialogs open. The entries share a route
 * whose query carries the item to share, so the button that `act` presses decides what is seen.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const route = `/gallery-share?${new URLSearchParams({
  communityId: demoId('community riverside'),
  slug: 'event',
  id: demoId('event riverside long-run'),
  title: 'Sunday long run',
})}`;

const open = (name: string, as: 'member' | 'creator' = 'member'): Pictures[string] => ({
  route,
  as,
  act: async (page) => {
    await page.getByRole('button', { name, exact: true }).click();
    // The dialog counts as ready once its first image is visible, with half a second more to
    // settle.
    await page.getByRole('dialog').locator('img').first().waitFor();
    await page.waitForTimeout(500);
  },
});

export const pictures: Pictures = {
  'ways to share': { route, as: 'member' },
  'share an item': open('Share the item'),
  'share a community': open('Share the community'),
  'something new is out': open('Published', 'creator'),
  'something new for groups': {
    ...open('Published', 'creator'),
    // Replaces the `act` that the spread brings, because this one goes on to press the last button
    // inside the dialog.
    act: async (page) => {
      await page.getByRole('button', { name: 'Published', exact: true }).click();
      await page.getByRole('dialog').getByRole('button').last().click();
    },
  },
};
