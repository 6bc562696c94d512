import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { eventsOf } from '@/service/events/storedEvents';
import { productsOf } from '@/service/market/storedProducts';
import { demoProductId } from '@/service/market/demoProductList';

import { see } from './frame/acts';
import { writeStored } from './frame/browserStore';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');

const place = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

export const journeys: Journeys = {
  async 'on a community’s page members see what is running out, and its creator does not'(stage) {
    const club = stage.platform.service.world.communities.find(({ id }) => id === riverside)!;
    productsOf(club).find(({ name }) => name === 'Steel bottle')!.stock = 0;
    const member = await stage.openApp({ as: 'member', path: `/community/${riverside}` });
    const shop = place(member, 'Shop');
    await shop.getByRole('button', { name: /^Steel bottle.*Sold out/ }).waitFor();
    await shop.getByRole('button', { name: /^Head torch.*Only 1 left/ }).click();
    await member.waitForURL(new RegExp(`/market/products/${demoProductId('riverside', 'torch')}`));

    const creator = await stage.openApp({ as: 'creator', path: `/community/${riverside}` });
    const own = place(creator, 'Shop');
    await own.getByText('Head torch').waitFor();
    assert.doesNotMatch(await own.innerText(), /Sold out|left|Add/);
  },

  async 'a section of a community’s page opens that community’s place, whichever was chosen before'(stage) {
    const page = await stage.openApp({ as: 'member', path: `/community/${demoId('community chalk')}` });
    await place(page, 'Mock tests').getByText('Bank exam mocks').waitFor();
    await page.goto(`${stage.web}/community/${riverside}`);
    await place(page, 'Shop').getByRole('button', { name: 'See all' }).click();
    await page.waitForURL(/\/hub\/shop/);
    await see(page, 'Steel bottle');
    // And stays there when another one is chosen in a second window.
    await writeStored(page, 'zelmora.current-community', demoId('community chalk'));
    await page.reload();
    await see(page, 'Steel bottle');
  },

  async 'a shop that cannot be read says so on the community’s page, and the rest stands'(stage) {
    for (const path of ['*/screens/*', '/v1/communities/*/market']) stage.rule({ path, status: 500 });
    const page = await stage.openApp({ as: 'member', path: `/community/${riverside}` });
    await place(page, 'Learn').waitFor();
    await page.getByRole('button', { name: /^Shop.*load/i }).waitFor();
  },

  async 'what a community sells is read while its member is still at home'(stage) {
    const page = await stage.openApp({ as: 'member' });
    await page.waitForResponse(/\/dm\/settings/);
  },

  async '“See all” under the first place of a split shop lists that place alone'(stage) {
    const club = stage.platform.service.world.communities.find(({ id }) => id === riverside)!;
    club.niche = 'parenting_kids';
    productsOf(club).find(({ name }) => name === 'Head torch')!.category = 'Printables';
    const page = await stage.openApp({ as: 'member', path: `/community/${riverside}` });
    await place(page, 'Toys and kits').getByRole('button', { name: 'See all' }).click();
    await page.waitForURL(/market\?place=first$/);
    await see(page, 'Sent to your home');
    await see(page, 'Steel bottle');
    assert.equal(await page.getByText('Head torch').filter({ visible: true }).count(), 0);
  },

  async 'who has a seat is not asked to book it'(stage) {
    const club = stage.platform.service.world.communities.find(({ id }) => id === riverside)!;
    club.niche = 'parenting_kids';
    const event = eventsOf(club).find(({ id }) => id === demoId('event riverside coast'))!;
    event.startsAt = new Date(Date.now() + 3_600_000).toISOString();
    const page = await stage.openApp({ as: 'member', path: `/community/${riverside}` });
    await page.getByRole('button', { name: `Open, ${event.title}` }).waitFor();
    // By ear, the same workshop on two Saturdays differs by its day alone.
    await page
      .getByRole('button', { name: /^Book, Running form clinic, \d+ [A-Z][a-z]{2}( \d{4})?$/ })
      .waitFor();
    await page.getByRole('button', { name: /^Running form clinic \d+ [A-Z][a-z]{2} / }).waitFor();
  },

  async 'where a shop would stand, somebody without a community is offered some'(stage) {
    const page = await stage.openApp({ as: 'newcomer', path: '/hub/shop' });
    await see(page, 'Riverside Runners');
    await page.getByRole('button', { name: 'Find communities' }).waitFor();
  },

  async 'who may only ask to join is told so on the page of a shared thing'(stage) {
    const path = `/open/group/${demoId('group tadka recipes')}`;
    const page = await stage.openApp({ as: 'newcomer', path });
    await page.getByRole('button', { name: 'Ask to join', exact: true }).click();
    const sent = page.getByRole('button', { name: 'Request sent', exact: true });
    await sent.waitFor();
    await page.reload();
    await sent.waitFor();
  },
};
