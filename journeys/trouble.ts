/*
 * Plays two browser journeys for a signed-in member, one meeting a feed that cannot be drawn and
 * one losing the network, and checks that each is told plainly and can get back to work.
 */
import assert from 'node:assert/strict';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

export const journeys: Journeys = {
  'a page that cannot be drawn can be tried again or left': async (stage) => {
    // The call itself succeeds with 200; the single post lacks nearly everything, so it is drawing
    // it that fails.
    stage.rule({
      method: 'GET',
      path: '/v1/me/groups/channel-posts*',
      status: 200,
      body: { posts: [{ communityId: 'x' }] },
    });
    const page = await stage.openApp({ as: 'member' });
    await see(page, 'Morning crew');
    const feed = page.getByRole('tab', { name: 'Feed', exact: true });
    await feed.click();
    await see(page, 'Couldn’t load this');
    assert.equal(await page.getByText(/undefined|TypeError/).count(), 0);
    await page.getByRole('button', { name: 'Go home' }).click();
    await see(page, 'Morning crew');
    assert.equal(new URL(page.url()).pathname, '/');
  },

  'the app says that the phone is offline, and goes on by itself': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await see(page, 'Morning crew');
    await page.context().setOffline(true);
    await see(page, 'You’re offline');
    // What was drawn before must stay beside the notice.
    await see(page, 'Morning crew');
    await page.context().setOffline(false);
    await page.getByText('You’re offline').waitFor({ state: 'detached' });
  },
};
