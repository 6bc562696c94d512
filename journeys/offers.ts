/*
 * Plays stories about offers posted into a community chat: making one with a discount, failing to
 * post one, and meeting offers that are over. Creator and member pages look at the same chat, so a
 * posted card has to reach the member live. Enrolment is changed straight in the course's student
 * map, which stands for a purchase without going through payment. The recorded calls confirm what
 * was sent and how often.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { OfferPayload } from '@/contract/messagePayload';
import { demoId } from '@/service/frame/ids';
import { coursesOf } from '@/service/courses/storedCourses';
import { personId } from '@/service/world/people';

import { button, see } from './frame/acts';
import { chatOf, listens, restsInSight } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const stall = chatOf('stall');
const COUCH = 'Couch to 5K in five weeks';
const courseId = demoId('course riverside five-weeks');

const cardOf = (page: Page, title: string) =>
  page.getByRole('link', { name: title }).filter({ visible: true });

/**
 * Returns the live course object, so changes to its students take effect in the running service.
 */
function couch({ platform }: Stage) {
  const community = platform.service.world.communities.find(({ id }) => id === communityId)!;
  return coursesOf(community).find(({ id }) => id === courseId)!;
}

async function choose(page: Page, title: string, percent: string) {
  // The title becomes the start of a pattern, because the option's name goes on after it. A title
  // with pattern characters would need escaping.
  await page.getByRole('radio', { name: new RegExp(`^${title}`) }).click();
  await page.getByText('% off', { exact: true }).click();
  await page.getByRole('textbox', { name: 'Percent off' }).fill(percent);
}

export const journeys: Journeys = {
  'a creator offers a course with a discount, and a member opens it': async (stage) => {
    const { students } = couch(stage);
    const arjun = students.get(personId('arjun'))!;
    // Arjun is already enrolled in the demo data. He is taken out so that the card offers Enrol,
    // and his record is kept to put back later.
    students.delete(personId('arjun'));
    const member = await stage.openApp({ as: 'member', path: stall.path });
    // The member's page has to be listening before anything is posted; otherwise the card might
    // come from a later load instead of the live chat.
    await listens(stage, stall.id);
    const creator = await stage.openApp({ as: 'creator', path: stall.path });
    await button(creator, 'Attach').click();
    await button(creator, /From Book & buy/).click();
    await see(creator, 'Hills without tears');
    assert.equal(await creator.getByText('Running through the winter').count(), 0);
    await choose(creator, COUCH, '20');
    // 20 percent of ₹499 is ₹99.80, which leaves ₹399.20.
    await see(creator, /Members see: ₹399\.20\s· ₹99\.80 off till/);
    await button(creator, 'Post offer').click();

    const card = cardOf(member, COUCH).filter({ hasText: '₹399.20' });
    await button(card, 'Enrol').waitFor();
    const was = card.getByText('₹499', { exact: true });
    assert.equal(await was.evaluate((text) => getComputedStyle(text).textDecorationLine), 'line-through');
    await cardOf(creator, COUCH).filter({ hasText: '₹399.20' }).waitFor();
    const posts = stage.calls('POST', `${stall.api}/messages`);
    assert.equal(posts.length, 1);
    const { kind, payload } = posts[0]!.body as { kind: string; payload: OfferPayload };
    // The end time differs on each run, so it is split off and checked on its own while the rest
    // is compared exactly.
    const { validTill = '', ...discount } = payload.discount!;
    assert.deepEqual(
      [kind, payload.offer, discount],
      ['offer', { kind: 'course', id: courseId }, { type: 'percent', value: 20 }],
    );
    // Three days in hours. Rounding absorbs the moments that passed since the offer was posted.
    assert.equal(Math.round((Date.parse(validTill) - Date.now()) / 3_600_000), 72);

    await restsInSight(card);
    // The card's place is noted once it has stopped moving. Coming back from the course must put
    // the chat at the very same scroll position.
    const before = await card.boundingBox();
    await button(card, 'Enrol').click();
    await member.waitForURL(new RegExp(`/community/${communityId}/courses/${courseId}\\?coupon=CHAT\\w+$`));
    await member.goBack();
    await restsInSight(card);
    assert.deepEqual(await card.boundingBox(), before);

    // He buys it this time: back in the chat the card knows.
    await button(card, 'Enrol').click();
    await member.waitForURL(/courses/);
    // Puts the enrolment back while the member is on the course page, as a purchase would.
    students.set(personId('arjun'), arjun);
    await member.goBack();
    // The locator includes the price, so it lets go once the card stops showing ₹399.20 and offers
    // Continue instead.
    await card.waitFor({ state: 'detached' });
    await button(cardOf(member, COUCH).last(), 'Continue').waitFor();
  },

  'an offer that cannot be posted says why and keeps what was chosen': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${stall.path}?offer=1` });
    // 120 lies outside the accepted 1 to 99, so the form has to refuse it without sending
    // anything.
    await choose(page, 'Hills without tears', '120');
    await button(page, 'Post offer').click();
    await see(page, 'Enter a number from 1 to 99');
    await page.getByRole('textbox', { name: 'Percent off' }).fill('10');

    stage.rule({ method: 'POST', path: `${stall.api}/messages`, status: 500, times: 1 });
    await button(page, 'Post offer').click();
    // Waits for an alert other than the range message, which shows that the failed call itself was
    // reported.
    await page.getByRole('dialog').getByRole('alert').filter({ hasNotText: '1 to 99' }).waitFor();
    await button(page, 'Post offer').click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // ₹269.10 is a ₹299 price less 10 percent, so the choice made before the failure was kept.
    await cardOf(page, 'Hills without tears').filter({ hasText: '₹269.10' }).waitFor();
    await stage.quiet();
    assert.equal(await cardOf(page, 'Hills without tears').count(), 1);
    // Two posts in all: the one that failed and the one that worked. The refused 120 sent none.
    assert.equal(stage.calls('POST', `${stall.api}/messages`).length, 2);
    stage.troubles.splice(0);
  },

  'offers that are over say so': async (stage) => {
    // The tall window leaves room for many cards at once.
    const page = await stage.openApp({
      as: 'member',
      path: stall.path,
      viewport: { width: 390, height: 1700 },
    });
    const full = cardOf(page, 'Lamp-lit night run');
    assert.ok(await button(full, 'Sold out').isDisabled());
    assert.ok(await button(cardOf(page, 'Knees and shins'), 'Ended').isDisabled());
    await button(cardOf(page, COUCH).filter({ hasText: '3 of 18 lessons' }), 'Continue').waitFor();
    await see(page, 'This is no longer offered');
    await see(page, 'A few are left in the cupboard.');

    await full.click({ button: 'right' });
    await button(page, /^Report/).waitFor();
    await page.keyboard.press('Escape');
    await restsInSight(full);
    // Clicks a point near the card's top left corner instead of its middle. A sold-out offer still
    // has to lead to its event.
    await full.click({ position: { x: 100, y: 60 } });
    await page.waitForURL(new RegExp(`/events/${demoId('event riverside night-run')}$`));
    // The browser logs the refusals of what is gone or locked.
    assert.deepEqual(
      stage.troubles.splice(0).filter((trouble) => !/40[34].*\/offers\//.test(trouble)),
      [],
    );
  },
};
