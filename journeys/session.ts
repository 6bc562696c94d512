/*
 * Drives the app in a browser and checks what a session leaves behind: cached data, renewed tokens
 * and live subscriptions. The stage opens the pages, can cut off the platform or expire a token,
 * and keeps the calls that were made. Before calls are compared, forgetCalls comes ahead of the
 * step under test, so that earlier traffic can neither satisfy nor spoil the check.
 */
import assert from 'node:assert/strict';

import { openBlankPage } from '@/scripts/lib/openBlankPage';
import { demoId } from '@/service/frame/ids';

import { hear, see, signIn, signOut } from './frame/acts';
import { postsAreThere } from './frame/chatActs';
import { leaveSaved, readStored, writeStored } from './frame/browserStore';
import type { Journeys } from './frame/Stage';

const CACHE = 'zelmora.query-cache';

export const journeys: Journeys = {
  'the app opens with the data of last time while the platform is down': async (stage) => {
    const page = await stage.openApp();
    await signIn(page, 'member');
    await see(page, 'Riverside Runners');
    await leaveSaved(page, 'Riverside Runners');
    // From here on the platform cannot be reached, so the name seen after the reload must come
    // from the saved copy.
    stage.rule({ path: '*', drop: true });
    await page.reload();
    await see(page, 'Riverside Runners');
    assert.equal(await page.getByLabel('Password').count(), 0);

    const saved = JSON.parse((await readStored(page, CACHE)) ?? '{}') as Record<string, unknown>;
    assert.deepEqual(Object.keys(saved).toSorted(), ['buster', 'clientState', 'owner', 'timestamp']);

    await openBlankPage(page, stage.web);
    // Just the owner changes, so a cache that is refused here is refused because it belongs to
    // somebody else.
    await writeStored(page, CACHE, JSON.stringify({ ...saved, owner: demoId('someone else') }));
    await page.goto(stage.web);
    await see(page, 'Arjun');
    // A short wait, because a count of zero right after loading could simply mean that nothing has
    // been drawn yet.
    await page.waitForTimeout(1000);
    assert.equal(await page.getByText('Riverside Runners').count(), 0);
  },

  'one renewal serves all calls that wait for it': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await see(page, 'Riverside Runners');
    await stage.control('tokens/expire', { person: 'member' });
    stage.forgetCalls();
    await page.reload();
    await see(page, 'Morning crew');
    await stage.quiet();
    const renewals = stage.calls('POST', '/v1/auth/refresh');
    // The renewal goes out without the expired token, and a second one would make the list too
    // long.
    assert.deepEqual(
      renewals.map(({ authorised, status }) => ({ authorised, status })),
      [{ authorised: false, status: 200 }],
    );
  },

  'another person signs in without a reload': async (stage) => {
    const page = await stage.openApp();
    await signIn(page, 'creator');
    await see(page, 'Riverside Runners');
    await signOut(page);
    stage.forgetCalls();

    await signIn(page, 'member');
    await see(page, 'Ledger');
    await page.getByText('Arjun', { exact: true }).waitFor();
    assert.equal(await page.getByText('Meera', { exact: true }).count(), 0);
    await stage.until(() => stage.calls('POST', '/v1/realtime/subscribe').length > 0);
    const people = stage
      .calls('POST', '/v1/realtime/subscribe')
      .map(({ body }) => (body as { channel: string }).channel)
      .filter((channel) => channel.startsWith('user:'));
    // One entry for the person now signed in; a subscription left from the creator would add a
    // second.
    assert.deepEqual(people, [`user:${demoId('person arjun')}`]);
    const refused = stage.platform.service.log.filter(({ status }) => status >= 400);
    assert.deepEqual(refused, []);
  },

  'a post reaches the others in the group at once': async (stage) => {
    const group = `/community/${demoId('community riverside')}/groups/${demoId('group riverside crew')}`;
    const creator = await stage.openApp({ as: 'creator', path: group });
    const member = await stage.openApp({ as: 'member', path: group });
    await postsAreThere(member);
    await stage.until(() => stage.calls('POST', '/v1/realtime/subscribe').length >= 4);
    // Whoever has just joined reads once more what was said until then.
    await stage.quiet(1500);
    stage.forgetCalls();
    await creator.getByRole('textbox', { name: 'Message' }).fill('Shoes on, we start in ten minutes');
    await creator.getByRole('button', { name: 'Send' }).click();
    await hear(member, 'Shoes on, we start in ten minutes');
    // The text arrived over the live channel, as no page read messages again.
    assert.deepEqual(stage.calls('GET', /messages/), []);
  },
};
