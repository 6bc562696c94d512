/*
 * Checks the creator's studio: its list of tools and their search, the choice of community, links
 * that open it at a place, and the tools that stand beside the page in a wide window. The journeys
 * open the app in some role, press as that person would, and wait for an address or a text to
 * prove where they got to. Several go back in the browser's history afterwards, because a page
 * that was put there once too often shows only then. Where something must be absent or at rest,
 * `stage.quiet()` mostly comes before the look.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, field, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

const riverside = demoId('community riverside');
const chalk = demoId('community chalk');
const wide = { viewport: { width: 1280, height: 800 } };

export const journeys: Journeys = {
  'the studio lists the tools whose pages stand, and finds them in Hindi, too': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/studio' });
    await button(page, /^Shop\. /).waitFor();
    await button(page, /^Courses\. /).waitFor();

    const search = page.getByPlaceholder('Find a tool');
    // The labels stay English while the search word is Hindi for "refund": it has to find the shop
    // and leave the courses out.
    await search.fill('रिफंड');
    await button(page, /^Shop\. /).waitFor();
    assert.equal(await button(page, /^Courses\. /).count(), 0);
    await search.fill('इवेंट');
    await press(page, /^Events\. /);
    await page.waitForURL(`**/community/${riverside}/events/manage`);
    await page.goBack();
    // After coming back the search field is used again at once, without opening the studio anew.
    await search.fill('xyz');
    await see(page, 'No tool is called “xyz”');
    // A lone space counts as no search, so the tools are back instead of the message about an
    // unknown one.
    await search.fill(' ');
    await button(page, /^Courses\. /).waitFor();
  },

  'another community brings its own tools and figures, and stays after a restart': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/studio' });
    await press(page, /^Riverside Runners\. /);
    await page.getByRole('radio', { name: /^Chalk & Talk Maths/ }).click();
    await button(page, /^Chalk & Talk Maths\. /).waitFor();
    // Two quick taps may open the page only once: a single step back has to land on the studio,
    // not on a second copy of the courses.
    await tapTwice(button(page, /^Courses\. /));
    await page.waitForURL(`**/community/${chalk}/courses/manage`);
    await page.goBack();
    await page.waitForURL('**/studio');
    // The choice has to outlast a reload; without it the studio would open with Riverside Runners,
    // as at the start.
    await page.reload();
    await button(page, /^Chalk & Talk Maths\. /).waitFor();
  },

  'a link opens the studio at a section, each time anew': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${chalk}/manage?group=settings` });
    await page.waitForURL(/\/studio\?/);
    // Only a visible heading counts, since `boundingBox()` needs exactly one match and gives null
    // for a hidden one.
    const settings = page.getByRole('heading', { name: 'Settings' }).filter({ visible: true });
    await button(page, /^Chalk & Talk Maths\. /).waitFor({ state: 'attached' });
    // The position is measured only after things have settled; while the page still moves, it
    // would say nothing about where the link leads.
    await stage.quiet();
    assert.ok((await settings.boundingBox())!.y < 844);
    // The link's own page would jump here again and again.
    for (let presses = 0; presses < 2 && page.url() !== 'about:blank'; presses++) {
      // Two steps back are the most that it may take to leave the app. If the link's own page
      // stayed in the history and led forward again, the address would not reach `about:blank`.
      await page.goBack();
      await stage.quiet();
    }
    assert.equal(page.url(), 'about:blank');
    await page.goto(`${stage.web}/community/${chalk}/manage?search=1`);
    await page.waitForURL(/search=1/);
    // The keys go to whatever has the focus, and no field is pressed first: the link itself has to
    // put the cursor into the search.
    await page.keyboard.type('cours');
    await press(page, /^Courses\. /);
  },

  'a community without a group to talk in is told so among its first steps': async (stage) => {
    const { groups } = stage.platform.service.world.communities.find(({ id }) => id === riverside)!;
    // Changed in the service's world before the page opens, so that its first reading finds no
    // group but broadcast ones and counts one step as left.
    for (const group of groups) group.type = 'broadcast';
    const page = await stage.openApp({ as: 'creator', path: `/community/${riverside}/getting-started` });
    await see(page, '1 step left');
    await see(page, 'About 3 minutes');
    await press(page, /^Open a group/);
    await page.waitForURL(`**/community/${riverside}/groups/new`);
  },

  'in a wide window every tool is two presses away': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/feed', ...wide });
    await page.getByRole('tab', { name: 'Manage' }).click();
    await press(page, 'Courses');
    await page.waitForURL(`**/community/${riverside}/courses/manage`);
    assert.equal(await page.getByRole('dialog').count(), 0);
    await press(page, /^Events/);
    await page.waitForURL(`**/community/${riverside}/events/manage`);
    // One step back from the events leads to the feed, not to the courses: a tool chosen beside
    // another takes its place in the history.
    await page.goBack();
    await page.waitForURL('**/feed');
  },

  'in a wide window a tool of the creator’s own stays in the community in sight': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${chalk}/courses/manage`, ...wide });
    await press(page, /^Settings/);
    await press(page, /^Certificates/);
    await page.waitForURL('**/credentials');
    // The title has to name the community of the page that was opened, not Riverside, with which
    // the studio starts for this creator elsewhere.
    await see(page, 'Settings · Chalk & Talk Maths');
  },

  'in a wide window the tools stand beside a form, which asks before they lead away': async (stage) => {
    const path = `/community/${riverside}/events/manage/new`;
    const page = await stage.openApp({ as: 'creator', path, ...wide });
    await field(page, 'Name').fill('Track night');
    // The form has been written in, so leaving asks first. "Keep editing" must leave the name as
    // typed, and "Leave" must go on to the tool that was pressed.
    await press(page, /^Courses/);
    await press(page, 'Keep editing');
    assert.equal(await field(page, 'Name').inputValue(), 'Track night');
    await press(page, /^Money/);
    await press(page, 'Leave');
    await page.waitForURL(`**/community/${riverside}/earnings`);
  },

  'without the network the tools stay, and the figures ask again': async (stage) => {
    // The rules have no `times`, so they hold for each attempt until `clearRules()`. The tools
    // must be listed all the same.
    for (const path of ['/v1/communities/*', '/v1/me/screens/*'])
      stage.rule({ method: 'GET', path, status: 500, body: {} });
    const page = await stage.openApp({ as: 'creator', path: '/studio' });
    await button(page, /^Courses\. /).waitFor();
    // The app tries again by itself, too: the network is back between pressing and letting go.
    await button(page, 'Try again').hover();
    await page.mouse.down();
    // Cleared any sooner, an attempt of the app's own could succeed and take the button away
    // before it is pressed.
    stage.clearRules();
    await page.mouse.up();
    await see(page, 'Earned today');
    stage.troubles.splice(0);
  },

  'a new creator begins with the first steps': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: '/create-community' });
    await page.getByRole('textbox').first().fill('Night Walkers');
    await page.getByText('Fitness').click();
    await press(page, 'Next');
    await press(page, 'Next');
    await press(page, /^Create/);
    await see(page, 'Night Walkers is open');
    await stage.quiet();
    // What was made is not offered again.
    await page.goto(`${stage.web}/create-community`);
    await stage.quiet();
    // An empty first field shows that the finished form was not kept as a draft.
    assert.equal(await page.getByRole('textbox').first().inputValue(), '');
    await page.goto(`${stage.web}/studio`);
    await see(page, 'First steps');
    await button(page, /^Night Walkers\. /).waitFor();
    // `count()` does not wait, so it is asked only once the community's button stands. A community
    // this new has no earnings to show.
    assert.equal(await page.getByText('Earned in 30 days').count(), 0);
    await page.getByText('Offer something for sale').click();
    await press(page, 'Programs');
    await page.waitForURL(/\/programs/);
  },

  'whoever runs nothing is led to the tab that is theirs': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: '/studio' });
    await member.waitForURL('**/me');
    const moderator = await stage.openApp({ as: 'moderator', path: '/studio' });
    await moderator.waitForURL('**/moderation');
    const manager = await stage.openApp({ as: 'manager', path: '/studio' });
    // Which of these tools a manager gets is left open: one is enough, and `first()` allows for
    // several.
    await button(manager, /^Shop\. |^Courses\. |^Tests\. |^Help\. /)
      .first()
      .waitFor();
    // Unlike the member and the moderator, the manager has to remain on this address, though
    // without the earnings.
    assert.equal(new URL(manager.url()).pathname, '/studio');
    assert.equal(await manager.getByText('Earned in 30 days').count(), 0);
  },
};
