import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const FINDER = '/discover?tab=whatson';

/** High enough for a whole day: the list draws only what is near the display. */
const tall = { viewport: { width: 390, height: 3600 } };

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const card = (page: Page, name: string) => page.getByRole('article', { name }).filter({ visible: true });
const head = (page: Page, name: string) => page.getByRole('heading', { name }).filter({ visible: true });
const bell = (page: Page, checked: boolean) =>
  page.getByRole('switch', { name: 'Remind me of Sunday long run', checked });
const search = (page: Page, text: string) => page.getByRole('textbox', { name: /^Search events/ }).fill(text);

async function acceptRules(page: Page) {
  await see(page, 'House rules');
  await page.getByRole('checkbox', { name: 'I’ll follow these rules' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Join', exact: true }).click();
}

export const journeys: Journeys = {
  'what’s on is browsed by day and by kind': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: FINDER, ...tall });
    for (const name of ['Today', 'Talks', 'Tomorrow']) await head(page, name).waitFor();
    const seeAll = head(page, 'Tomorrow').locator('..').getByRole('button');
    const total = Number((await seeAll.innerText()).match(/\d+/)?.[0]);
    await seeAll.click();
    await head(page, 'Today').waitFor({ state: 'hidden' });
    await card(page, 'Finals on the big screen').waitFor();
    assert.match(await head(page, 'Tomorrow').innerText(), new RegExp(`\\b${total}$`));
    await button(page, 'Show all days').click();
    await head(page, 'Today').waitFor();

    await page.getByRole('tab', { name: 'Events' }).click();
    await head(page, 'Talks').waitFor({ state: 'hidden' });
    await page.getByRole('tab', { name: 'Events' }).click();
    await head(page, 'Talks').waitFor();

    await button(page, 'Open Running form clinic').click();
    await see(page, 'Add to calendar');
    await page.reload();
    await see(page, /4 of 20 seats\sleft/);
    await see(page, /Gangapur Road track,\sNashik/);
  },

  'what’s on shows the feed itself when its overview fails': async (stage) => {
    stage.rule({ path: '/v1/whats-on?*type=jobs*', status: 400, body: {} });
    const page = await stage.openApp({ as: 'member', path: FINDER, ...tall });
    await card(page, 'Running form clinic').waitFor();
  },

  'what’s on: a reminder fails, then holds and stands in the plan': async (stage) => {
    const path = `${FINDER}&q=long run`;
    const page = await stage.openApp({ as: 'member', path });
    stage.rule({
      method: 'POST',
      path: '/v1/whats-on/reminders/*',
      status: 500,
      body: {},
      delayMs: 3000,
      times: 1,
    });
    await bell(page, false).click();
    await bell(page, true).waitFor();
    await bell(page, false).click();
    await stage.until(() => stage.calls('POST', /whats-on\/reminders/).some(({ status }) => status === 200));
    await page.goto(`${stage.web}/whats-on/plan`);
    await button(page, /Reminder Sunday long\srun/).waitFor();

    await page.goto(stage.web + path);
    await bell(page, true).click();
    await stage.until(() => stage.calls('DELETE', /whats-on\/reminders/).length === 1);
    await button(page, 'Close the search').click();
    await button(page, 'My plan').click();
    await see(page, 'Godavari 10K');
    await button(page, /Reminder Sunday long\srun/).waitFor({ state: 'hidden' });
  },

  'what’s on: a newcomer finds, joins and goes on': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: FINDER, ...tall });
    await button(page, 'Search').click();
    await search(page, 'runners');
    await see(page, '1 community');
    await search(page, 'long run');
    await card(page, 'Sunday long run').getByRole('button', { name: 'Join and book' }).click();
    await acceptRules(page);
    await page.waitForURL(/\/events\//);
    assert.equal(stage.calls('POST', /communities\/[^/]+\/join$/).length, 1);
    await page.goBack();
    await card(page, 'Sunday long run').getByRole('button', { name: 'Book free' }).waitFor();

    await search(page, 'chai and');
    await card(page, 'Chai and bhajiya morning').getByRole('button', { name: 'Join and book' }).click();
    await acceptRules(page);
    await see(page, /Request sent\. We tell you when/);

    await search(page, 'respawn');
    await see(page, /₹149\sa\smonth\sto\sjoin/);
    assert.equal(
      await page
        .getByText(/Join\sfree/)
        .filter({ visible: true })
        .count(),
      0,
    );
    await search(page, 'zzz');
    await see(page, 'Nothing for zzz');
  },
};
