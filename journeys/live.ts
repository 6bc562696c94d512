/*
 * Follows the live connection from both ends: the service's hub tells how many are connected,
 * while the page's clock is moved by hand so that minutes pass at once. One journey sends the page
 * away and back, the other cuts the connection and counts the list reads that take its place.
 */
import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';

import { hear, look } from './frame/acts';
import { postsAreThere } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const at = { communityId: demoId('community riverside'), groupId: demoId('group riverside crew') };
const group = `/community/${at.communityId}/groups/${at.groupId}`;

/**
 * Posts through the API and not through a page, so the hub still counts the member's connection
 * alone.
 */
async function creatorPosts({ platform }: Stage, body: string) {
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('creator'),
  });
  await callApi(platform.url, 'post', '/v1/communities/{communityId}/groups/{groupId}/messages', {
    token,
    at,
    body: { kind: 'text', body, attachments: [] },
  });
}

export const journeys: Journeys = {
  'the live connection rests while nobody looks and is there again on return': async (stage) => {
    const { hub } = stage.platform.service;
    const page = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(page);
    await stage.until(() => hub.size === 1);
    // What is still being asked for would have waited too long once the clock jumps.
    await stage.quiet();
    await page.clock.install();

    await look(page, 'away');
    await page.clock.fastForward(50_000);
    assert.equal(hub.size, 1);
    // 50 seconds away leave the connection up, and 12 more, 62 in all, must end it.
    await page.clock.fastForward(12_000);
    await stage.until(() => hub.size === 0);

    await look(page, 'back');
    await stage.until(() => hub.size === 1);
    await page.waitForTimeout(300);
    await creatorPosts(stage, 'Who brings the oranges?');
    const post = page.getByText('Who brings the oranges?');
    const toNewest = page.getByRole('button', { name: /^Go to the newest message, / });
    // The new post may be drawn at once or be announced by the button. Both can be there together,
    // and first() keeps the wait from failing on two matches.
    await post.or(toNewest).first().waitFor();
    if (await toNewest.isVisible()) await toNewest.click();
    await hear(page, 'Who brings the oranges?');
  },

  'lists are asked for while the live connection is down, and once when it is back': async (stage) => {
    const { hub } = stage.platform.service;
    const page = await stage.openApp({ as: 'member', path: '/archived' });
    await page.clock.install();
    await page.getByRole('tab', { name: /^Messages/, selected: true }).waitFor();
    await stage.until(() => hub.size === 1);
    await page.clock.runFor(10_000);
    await stage.quiet();
    // Counts anew at each call, communities first and groups second.
    const reads = () => ['communities', 'groups'].map((list) => stage.calls('GET', `/v1/me/${list}`).length);

    await stage.control('sockets/cut', { forMs: 60_000 });
    await stage.until(() => hub.size === 0);
    stage.forgetCalls();
    for (let minutes = 0; minutes < 3; minutes++) {
      await page.clock.runFor(60_000);
      await stage.quiet();
    }
    assert.ok(reads().every((count) => count > 0));

    hub.cut();
    // Goes on by single seconds, at most 60, until the hub has a connection. As the calls are
    // forgotten before each step, only reads since the start of the last one are counted at the
    // end.
    for (let steps = 0; hub.size === 0 && steps < 60; steps++) {
      // The next minute may be over before the connection is back.
      stage.forgetCalls();
      await page.clock.runFor(1000);
      // This wait is in real time, which the socket needs to connect; the page's clock does not
      // move it.
      await page.waitForTimeout(50);
    }
    await stage.quiet();
    assert.deepEqual(reads(), [1, 1]);
  },
};
