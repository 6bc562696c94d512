/*
 * Journeys around a person's public page: taking an address, editing the links on it and writing
 * to a creator from it. Changes are made in one window and then looked at as somebody else or read
 * straight from the platform, so the editor's own memory can't make a check pass. Two of them
 * break a save first and expect the same button to work on the next press.
 */
import assert from 'node:assert/strict';

import type { CreatorPublicProfile } from '@/contract/creator';

import { demoId } from '@/service/frame/ids';

import { button, field, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const PROFILE = '/v1/me/profile';

export const journeys: Journeys = {
  'a member takes an address for their page, and others open it': async (stage) => {
    // Both clipboard permissions are granted up front, so that no browser prompt stands in the way
    // of the copy button.
    const page = await stage.openApp({
      as: 'member',
      path: '/me',
      permissions: ['clipboard-read', 'clipboard-write'],
    });
    await press(page, 'Link page');
    await see(page, /arjunpatel$/);
    stage.rule({ method: 'PATCH', path: PROFILE, lose: true, times: 1 });
    await press(page, 'Take it');
    // An alert may be in the page but hidden; the filter makes the journey wait for one that a
    // person can see.
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    await press(page, 'Take it');
    await button(page, 'Copy link').first().waitFor();
    await page.goBack();
    await see(page, /arjunpatel$/);
    await press(page, 'Copy');
    await button(page, 'Copied').first().waitFor();

    const visitor = await stage.openApp({ as: 'newcomer', path: '/arjunpatel' });
    await see(visitor, '@arjunpatel');
    await see(visitor, 'Arjun Patel');
  },

  'a creator changes the links of their page, and members see the new one': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/growth/my-page' });
    const instagram = field(page, 'Instagram');
    await instagram.fill('https://www.instagram.com/meera.on.sundays/?igsh=abc');
    // The pasted link is cut down to the bare name as soon as it is filled in: scheme, host, slash
    // and the igsh query are gone.
    assert.equal(await instagram.inputValue(), 'meera.on.sundays');
    await press(page, 'Add Facebook');
    await field(page, 'Facebook').fill('meera.runs');
    await press(page, 'Edit Route maps');
    await field(page, 'Title, Website').fill('All our routes');

    const handle = page.getByLabel('Hold and drag to move').first();
    await handle.hover();
    // boundingBox gives null for an element that is not visible; the hover before it has already
    // waited for visibility.
    const { x, y } = (await handle.boundingBox())!;
    await page.mouse.down();
    await page.waitForTimeout(300);
    // The pointer goes down in two stretches of four steps, so the list gets a series of moves and
    // not one jump of 320 pixels.
    await page.mouse.move(x + 18, y + 150, { steps: 4 });
    await page.mouse.move(x + 18, y + 320, { steps: 4 });
    await page.mouse.up();

    await page.context().setOffline(true);
    await press(page, 'Save links');
    await page.getByRole('alert').filter({ visible: true }).first().waitFor();
    assert.equal(await field(page, 'Facebook').inputValue(), 'meera.runs');
    await page.context().setOffline(false);
    // Calls are forgotten before the save that works, so the count below covers two presses: one
    // that saves, and one with nothing left to save.
    stage.forgetCalls();
    await press(page, 'Save links');
    await see(page, 'Your page is up to date');
    await press(page, 'Save links');
    // Without this wait, a second PATCH that was still to come would be missed by the count.
    await stage.quiet();
    assert.equal(stage.calls('PATCH', PROFILE).length, 1);

    const member = await stage.openApp({ as: 'member', path: '/discover/creator/meera' });
    await Promise.all([
      member.waitForEvent('popup'),
      member.getByRole('link', { name: 'Facebook', exact: true }).click(),
    ]);
    // The tap is reported apart from the opening of the link, so it may arrive after the popup.
    await stage.until(() => stage.calls('POST', '/v1/creators/meera/profile/taps').length === 1);
    const answer = await fetch(`${stage.platform.url}/v1/creators/meera/profile`);
    const { links } = (await answer.json()) as CreatorPublicProfile;
    const site = links.find(({ kind }) => kind === 'website');
    assert.deepEqual(site, {
      kind: 'website',
      label: 'All our routes',
      url: 'http://riverside-runners.example/maps',
      description: null,
    });
    // filter keeps the order of the links, so this checks the result of the drag as well as the
    // addresses. It also shows that a bare name such as meera.runs is given out as a full address.
    assert.deepEqual(
      links.map(({ url }) => url).filter((url) => /youtube|sundays|facebook/.test(url)),
      [
        'https://youtube.com/@meeramaths',
        'https://instagram.com/meera.on.sundays',
        'https://facebook.com/meera.runs',
      ],
    );
  },

  'a message to a creator of two communities goes to the one that one comes from': async (stage) => {
    const chalk = `/community/${demoId('community chalk')}`;
    const page = await stage.openApp({ as: 'member', path: `${chalk}/about` });
    await press(page, 'See profile');
    await press(page, 'Message Meera');
    await page.waitForURL(`**${chalk}/dm`);
  },
};
