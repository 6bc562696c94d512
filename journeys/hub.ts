import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { PersonName } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';

import { button, see } from './frame/acts';
import { creator as creatorIn } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const riverside = `/v1/communities/${demoId('community riverside')}`;

const choice = (page: Page, name: RegExp) => page.getByRole('radio', { name });
const visit = (page: Page, path: string) => page.goto(new URL(path, page.url()).href);

/** The hub shows the community that was pressed last. */
async function openHub(stage: Stage, as: PersonName, name: string, path: string) {
  const page = await stage.openApp({ as });
  await button(page, name).first().click();
  await page.waitForURL(/\/community/);
  await visit(page, path);
  return page;
}

export const journeys: Journeys = {
  'the hub shows a member the courses to search, and the creator her own': async (stage) => {
    const member = await openHub(stage, 'member', 'Riverside Runners', '/hub/learn');
    for (const name of [/All\D*6/, /Yours\D*2/, /Free\D*1/]) await choice(member, name).waitFor();
    await member.getByRole('textbox', { name: 'Search courses' }).fill('  COUCH ');
    await button(member, /^Hills without tears/).waitFor({ state: 'detached' });
    await see(member, 'Couch to 5K in five weeks');
    await choice(member, /Free/).click();
    await see(member, 'No course matches');
    assert.equal(await member.getByText('Running through the winter').count(), 0);

    const creator = await openHub(stage, 'creator', 'Riverside Runners', '/hub?section=learn');
    await button(creator, /^Couch to 5K in five weeks/)
      .getByText('Live')
      .waitFor();
    await button(creator, /^Running through the winter/)
      .getByText('Draft')
      .waitFor();
    assert.equal(await creator.getByRole('radio').count(), 0);

    await visit(member, '/hub/nonsense');
    await button(member, 'Back').click();
    await member.waitForURL((url) => !url.pathname.startsWith('/hub'));
  },

  'a hub place that could not be read says so, and leaves the others standing': async (stage) => {
    stage.rule({ path: '*/screens/*', status: 404 });
    stage.rule({ path: `${riverside}/events`, status: 400 });
    const page = await stage.openApp({ as: 'member', path: '/hub/shop' });
    await see(page, 'Starter bundle');
    await visit(page, '/hub/events');
    await button(page, 'Try again').waitFor();
    assert.equal(await page.getByText('No events yet').count(), 0);
    stage.clearRules();
    await button(page, 'Try again').click();
    await see(page, 'Sunday long run');
  },

  'in the hub a member asks to be reminded of a live session, and watches one that is on': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/hub/live' });
    stage.rule({ method: 'PUT', path: '/v1/me/reminders/*', status: 400, times: 1 });
    await button(page, 'Notify me').click();
    await stage.until(() => stage.calls('PUT', /reminders/).length === 1);
    await page.getByRole('alert').waitFor();
    await button(page, 'Notify me').click();
    await stage.until(() => stage.calls('PUT', /reminders/).length === 2);
    await page.reload();
    await button(page, 'Reminder on').waitFor();
    assert.equal(await page.getByText('Your first run, step by step').count(), 0);

    const ledger = await openHub(stage, 'member', 'Ledger', '/hub/live');
    await button(ledger, 'Watch now').click();
    await ledger.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) >= 2);
  },

  'the hub gathers recipes and itineraries from the groups': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/hub/recipes' });
    for (const title of ['Sattu cooler for hot mornings', 'Date and peanut laddoos']) await see(page, title);
    await visit(page, `/community/${demoId('community riverside')}/itineraries`);
    await page.getByText('Three forts in three mornings').click();
    await page.waitForURL(/\/post\//);
    const post = new URL(page.url()).pathname;
    // All of it: there is no further page that would say more.
    await see(page, 'Ramshej · Gangapur dam');
    assert.equal(await page.getByText('Open the plan').filter({ visible: true }).count(), 0);
    await visit(page, post.replace(/groups\/.*\/post/, 'itinerary'));
    await page.waitForURL((url) => url.pathname === post);

    const updates = demoId('group riverside updates');
    const { say } = await creatorIn(stage, updates);
    const plan = { type: 'itinerary', title: 'Two ghats', days: [], joinUrl: `${stage.web}/start` };
    await say('Two ghats', { kind: 'itinerary', payload: plan });
    await visit(page, `/community/${demoId('community riverside')}/groups/${updates}`);
    const [trip] = await Promise.all([
      page.waitForEvent('popup'),
      page.getByText('Join the trip').filter({ visible: true }).last().click(),
    ]);
    assert.equal(new URL(trip.url()).pathname, '/start');
  },
};
