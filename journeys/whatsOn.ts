/*
 * Walks through the finder for events, deals and communities: browsing by day and kind, searching,
 * filtering, reminders, following a topic, and joining or paying on the way to a booking. The
 * small locator helpers pick out what is visible and, for switches, the state as well, so that
 * waiting for one is itself the check. Several journeys let a first request fail and then try
 * again, which shows that the page goes back to its earlier state. Names of cards, prices and
 * counts come from the demo world and have to agree with it.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';

import { button, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';
import { tapTwice } from './frame/tapTwice';

/**
 * Already holds a query, so callers add to it with an ampersand: `${FINDER}&q=trail` gives
 * /discover?tab=whatson&q=trail.
 */
const FINDER = '/discover?tab=whatson';

/** High enough for a whole day: the list draws only what is near the display. */
const tall = { viewport: { width: 390, height: 3600 } };

/**
 * Filtering by visibility keeps hidden copies out, as Playwright refuses to act on a locator with
 * several matches. It also lets a wait for 'hidden' end once no visible match is left.
 */
const card = (page: Page, name: string) => page.getByRole('article', { name }).filter({ visible: true });
const head = (page: Page, name: string) => page.getByRole('heading', { name }).filter({ visible: true });
/**
 * The state is part of the locator, so a click on bell(page, false) first waits until the switch
 * is off.
 */
const bell = (page: Page, checked: boolean) =>
  page.getByRole('switch', { name: 'Remind me of Sunday long run', checked });
const search = (page: Page, text: string) => page.getByRole('textbox', { name: /^Search events/ }).fill(text);

/**
 * The dialog asks for the tick before its Join is pressed. Join is looked for inside the dialog
 * and by its exact name, since cards carry longer labels such as 'Join and book'.
 */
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
    // Read before the click, as the button belongs to the overview. The first run of digits
    // counts: a label ending in 12 gives 12, and one without digits gives NaN, which fails the
    // comparison below.
    const total = Number((await seeAll.innerText()).match(/\d+/)?.[0]);
    await seeAll.click();
    await head(page, 'Today').waitFor({ state: 'hidden' });
    await card(page, 'Finals on the big screen').waitFor();
    // The word boundary keeps a total of 12 from being found at the end of 112.
    assert.match(await head(page, 'Tomorrow').innerText(), new RegExp(`\\b${total}$`));
    await button(page, 'Show all days').click();
    await head(page, 'Today').waitFor();

    await page.getByRole('tab', { name: 'Events' }).click();
    await head(page, 'Talks').waitFor({ state: 'hidden' });
    // A second press on the same tab lifts the choice again, which brings the talks back.
    await page.getByRole('tab', { name: 'Events' }).click();
    await head(page, 'Talks').waitFor();

    await button(page, 'Open Running form clinic').click();
    await see(page, 'Add to calendar');
    await page.reload();
    // In a pattern \s also matches a no-break space, which a typed space would not.
    await see(page, /4 of 20 seats\sleft/);
    await see(page, /Gangapur Road track,\sNashik/);
  },

  'what’s on shows the feed itself when its overview fails': async (stage) => {
    // One part of the overview is refused, without a limit on how often, so the card below has to
    // come from somewhere else.
    stage.rule({ path: '/v1/whats-on?*type=jobs*', status: 400, body: {} });
    const page = await stage.openApp({ as: 'member', path: FINDER, ...tall });
    await card(page, 'Running form clinic').waitFor();
  },

  'what’s on: a creator keeps an event out of it, once the platform has heard': async (stage) => {
    const event = demoId('event riverside monsoon-trek');
    const path = `/community/${demoId('community riverside')}/events/manage/${event}`;
    const creator = await stage.openApp({ as: 'creator', path });
    const shown = (checked: boolean) =>
      creator.getByRole('switch', { name: 'Show in What’s on', checked }).waitFor();
    await shown(true);
    stage.rule({ method: 'PATCH', path: '/v1/whats-on/items/*', status: 500, body: {}, times: 1 });
    const press = () => creator.getByRole('switch', { name: 'Show in What’s on' }).click();
    await press();
    await see(creator, /^Could not save/);
    // After the refused change the switch must be back on, or it would claim something that was
    // not saved.
    await shown(true);
    await press();
    await see(creator, 'It is not in What’s on. Your public pages can still show it.');
    // The member's page is opened after a change has been accepted. Opened earlier, it could still
    // list the event.
    await stage.until(() => stage.calls('PATCH', /visibility$/).some(({ status }) => status === 200));
    const member = await stage.openApp({ as: 'member', path: `${FINDER}&q=trail`, ...tall });
    // Waited for first, because a count of zero would also hold on a list that has not loaded yet.
    await see(member, 'Foam roller');
    assert.equal(await member.getByText(/Monsoon trail/).count(), 0);
  },

  'what’s on: a reminder fails, then holds and stands in the plan': async (stage) => {
    const path = `${FINDER}&q=long run`;
    const page = await stage.openApp({ as: 'member', path });
    const reminders = '/v1/whats-on/reminders/*';
    // While the answer is held, the switch already shows on. Releasing it with status 500 must
    // turn the switch off again, and the click after that waits for this.
    const answer = stage.hold({ method: 'POST', path: reminders, status: 500, body: {}, times: 1 });
    await bell(page, false).click();
    await bell(page, true).waitFor();
    answer();
    await bell(page, false).click();
    // The refused request is on record too, so the status is what counts. Loading another page
    // before the success could cut the request off.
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

  'what’s on: nothing but what a class costs comes between its button and a place': async (stage) => {
    const riverside = communityBy(stage.platform.service.world, demoId('community riverside'));
    // Without rules there is no dialog to accept them, which leaves the sheet with the price as
    // the one step in between.
    riverside.rules = null;
    // Kind and id are joined by a colon, which encodeURIComponent turns into %3A in the address.
    const key = `batch:${demoId('batch riverside track')}`;
    const page = await stage.openApp({ as: 'newcomer', path: `/whats-on/${encodeURIComponent(key)}` });
    await tapTwice(button(page, 'Join and register'));
    const sheet = page.getByRole('dialog');
    await see(page, 'Nothing yet. After your free class, pay ₹1,200 within 3 days to keep your place.');
    // Pressed at once, it would be the thumb's second tap.
    await page.waitForTimeout(800);
    await button(sheet, 'Join now').click();
    await sheet.waitFor({ state: 'hidden' });
    // The button was tapped twice and the sheet confirmed once, and still a single joining may be
    // sent.
    assert.equal(stage.calls('POST', /communities\/[^/]+\/join$/).length, 1);
    await see(page, /^Part 1 of 2/);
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
    // Back returns to the same search, where the card must now know of the membership: 'Join and
    // book' has become 'Book free'.
    await card(page, 'Sunday long run').getByRole('button', { name: 'Book free' }).waitFor();

    await search(page, 'chai and');
    await card(page, 'Chai and bhajiya morning').getByRole('button', { name: 'Join and book' }).click();
    await acceptRules(page);
    // This community takes people in by request, so the same steps end in waiting and not in a
    // booking.
    await see(page, /Request sent\. We tell you when/);

    await search(page, 'respawn');
    await see(page, /₹149\sa\smonth\sto\sjoin/);
    // A community with a monthly price must not be offered as free anywhere in view.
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

  'what’s on is narrowed to a city and a topic, which is then followed': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: FINDER, ...tall });
    await page.getByRole('tab', { name: 'Deals' }).click();
    await see(page, 'Soft flask');
    await see(page, 'Foam roller');
    await page.getByRole('tab', { name: 'Deals' }).click();

    await button(page, 'Filters').click();
    await button(page, /^Choose a city/).click();
    const city = page.getByPlaceholder('Search cities');
    await city.fill('zzz');
    await see(page, 'Nothing for zzz');
    await city.fill('nas');
    await button(page, /^Nashik.*coming up/).click();
    // The label changes from 'coming up' in the list of cities to 'in person' among the filters,
    // so this wait shows that the choice was taken over.
    await button(page, /^Nashik.*in person/).waitFor();
    await button(page, 'Done').click();
    await button(page, 'Filters · 1').waitFor();
    await card(page, 'Running form clinic').waitFor();
    await head(page, 'Talks').waitFor({ state: 'hidden' });

    await button(page, 'All topics').click();
    await page
      .getByRole('dialog')
      .getByText(/^Languages/)
      .click();
    await button(page, 'Done').click();
    await see(page, /Nothing in Languages/);
    const follow = (checked: boolean) => page.getByRole('switch', { name: /^Follow Languages/, checked });
    // Leaves out the refused request. Of three presses the first fails, so the second makes this 1
    // and the third, which stops following, makes it 2.
    const saves = () => stage.calls('PUT', /whats-on-prefs/).filter(({ status }) => status === 200);
    stage.rule({ method: 'PUT', path: '/v1/me/whats-on-prefs', status: 400, body: {}, times: 1 });
    await follow(false).click();
    await stage.until(() => stage.calls('PUT', /whats-on-prefs/).length === 1);
    await follow(false).click();
    await stage.until(() => saves().length === 1);
    await follow(true).click();
    await stage.until(() => saves().length === 2);
    await follow(false).waitFor();

    await button(page, 'See everything').click();
    await button(page, 'All topics').waitFor();
    await head(page, 'Talks').waitFor();
  },

  'what’s on: a newcomer pays the way into a community': async (stage) => {
    const page = await stage.openApp({ as: 'newcomer', path: `${FINDER}&q=finals` });
    const finals = card(page, 'Finals on the big screen');
    await finals.getByRole('button', { name: /and book/ }).click();
    await see(page, 'This community takes a payment to join.');
    await button(page, 'Continue').click();
    await acceptRules(page);
    await leave(await openPayment(page, 'Join for ₹149'), 'Pay');
    await button(page, 'Continue').click();
    await see(page, 'Squad finder');
    await page.goto(`${stage.web}${FINDER}&q=finals`);
    // The locator is looked up anew on the reloaded page. The name must now begin with 'Book',
    // where it ended in 'and book' before the payment.
    await finals.getByRole('button', { name: /^Book/ }).waitFor();
  },

  'what’s on is reached from a member’s day, and leads on to a creator’s calls': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await button(page, /^Your day · /).click();
    await head(page, 'Your day').waitFor();
    // Climbs from the heading to the nearest ancestor with more than one element of role button,
    // which takes in the cards and not just the heading's own row.
    const strip = head(page, 'Coming up').locator('xpath=ancestor::*[count(.//*[@role="button"]) > 1][1]');
    await strip.getByRole('button').nth(1).click();
    // The colon between kind and id may stand in the address as it is or encoded.
    await page.waitForURL(/\/whats-on\/\w+(:|%3A)/);
    await see(page, 'You’re a member');
    await page.goBack();
    await strip.getByRole('button', { name: /See all/ }).click();
    await page.getByRole('tab', { name: 'Talks' }).click();
    await button(page, /^Open .*(Vikram|Your money on one page|File the return together)/)
      .first()
      .click();
    await page.waitForURL(`**/whats-on/calls?communityId=${demoId('community ledger')}`);
    await card(page, 'Your money on one page').waitFor();
    await card(page, 'File the return together').getByRole('button', { name: /^Book/ }).click();
    await page.waitForURL(/\/events\/book\?type=/);
  },
};
