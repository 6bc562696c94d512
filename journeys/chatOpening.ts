/*
 * Drives the app in a Playwright page against a demo platform and checks what is in sight when a
 * chat is opened, come back to, or reached through an alert. In most journeys one person has the
 * page open while posts arrive through say or sayMany, and the page must then settle on the right
 * spot. The stored chat, reached with kept, serves both to prepare a case and to look up a
 * message. Rules on requests drop, delay or fail them, and must stand before the step that sends
 * those requests. Waiting for the POST to a chat's read path marks the moment from which later
 * posts count as new.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import type { Asset } from '@/contract/asset';
import { demoId } from '@/service/frame/ids';
import { film } from '@/service/world/demoFiles';
import { personId } from '@/service/world/people';

import { look, see } from './frame/acts';
import { chatOf, creator, listens, message, messageField, restsInSight } from './frame/chatActs';
import { comeBackLater } from './frame/comeBackLater';
import type { Journeys, Stage } from './frame/Stage';

const community = demoId('community riverside');
const [crew, wheels, updates] = [chatOf('crew'), chatOf('wheels'), chatOf('updates')];
const line = (page: Page) => page.getByRole('heading', { name: 'New messages' });
/**
 * Hidden buttons are left out because Playwright refuses to click a locator that matches two
 * elements. The patterns passed in end with a space and a dot, so a button that bears the bare
 * name does not match.
 */
const row = (page: Page, name: RegExp) => page.getByRole('button', { name }).filter({ visible: true });

async function sayMany(stage: Stage, groupId: string, count: number, word = 'Lap') {
  const { say } = await creator(stage, groupId);
  // Each post is awaited, so the numbers follow the order of arrival. Three lines make a post tall
  // enough for a dozen to push others out of view, and the full stop keeps "Lap 1." apart from
  // "Lap 12.".
  for (let at = 1; at <= count; at += 1) await say(`${word} ${at}.\nKeep left,\nand drink.`);
}

/** With keys at hand the field takes the focus, under fingers the list does. */
async function opensAtTheLine(stage: Stage, hasTouch: boolean) {
  const page = await stage.openApp({ as: 'member', hasTouch });
  await listens(stage, wheels.id);
  await stage.quiet(2000);
  // No two rounds share a count, so a number left over from the round before cannot satisfy the
  // wait. The row must show 9 after 20, not 29, which also proves that the earlier visit was
  // counted as read.
  for (const count of [20, 9, 14, 25]) {
    await sayMany(stage, wheels.id, count, `Round ${count}, lap`);
    await row(page, /^Slow wheels ./)
      .getByText(`${count}`, { exact: true })
      .waitFor();
    // Without this the read request of the previous round would end the wait below at once.
    stage.forgetCalls();
    await row(page, /^Slow wheels ./).click();
    await stage.until(() => stage.calls('POST', `${wheels.api}/read`).length > 0);
    await stage.quiet();
    await restsInSight(line(page));
    // The first post of the round is the first unread one, so it has to be in sight together with
    // the line above it.
    await restsInSight(message(page, `Round ${count}, lap 1.`));
    await page.goBack();
  }
}

export const journeys: Journeys = {
  'chat opening: without network the field stays at the foot of a chat that is not saved': async (stage) => {
    // Both rules stand before the app opens, since its first requests would otherwise get through.
    stage.rule({ method: 'GET', path: `${wheels.api}/messages`, drop: true });
    stage.rule({ path: '/v1/me/screens/*', drop: true });
    const page = await stage.openApp({ as: 'member', path: wheels.path });
    await page.getByRole('button', { name: 'Try again' }).waitFor();
    const { y } = (await messageField(page).boundingBox())!;
    // The box's y is its top edge: in a window 800 pixels high the field must begin below 680.
    assert.ok(y > page.viewportSize()!.height - 120, `The field stands at ${y}`);
    stage.troubles.splice(0);
  },

  'chat opening: the line of new messages is in sight, each time': (stage) => opensAtTheLine(stage, false),
  'chat opening: it is in sight under fingers, too': (stage) => opensAtTheLine(stage, true),

  'chat opening: an alert leads to the reply that it tells of': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew.path });
    await stage.until(() => stage.calls('POST', `${crew.api}/read`).length > 0);
    // What came last is saved within five seconds.
    await stage.quiet(6000);
    // Leaves the chat, so that the reply arrives while it is closed.
    await page.goto(`${stage.web}/community/${community}`);
    await row(page, /^Morning crew ./).waitFor();
    const asked = crew.kept(stage).messages.findLast(({ authorId }) => authorId === personId('arjun'))!;
    const { say } = await creator(stage, crew.id);
    // Twelve posts on either side bury the reply: neither the foot of the chat nor its first new
    // message would bring it into sight, only a jump to the reply itself.
    await sayMany(stage, crew.id, 12, 'Before');
    await say('Room 4, first floor', { replyToId: asked.id });
    await sayMany(stage, crew.id, 12, 'After');
    await page.goto(`${stage.web}/notifications`);
    // A locator is looked up afresh at each use, so the second click below takes whichever alert
    // is first by then.
    const alert = page.getByText('Meera Joshi replied to you').first();
    await alert.click();
    await restsInSight(message(page, 'Room 4, first floor'));

    // The same in a chat that was left a moment ago.
    await page.goBack();
    await say('Room 5 now', { replyToId: asked.id });
    await sayMany(stage, crew.id, 12, 'Later');
    // The click has to wait for the newer alert, or it would open the older one about Room 4.
    await see(page, /Room 5 now/);
    await alert.click();
    await restsInSight(message(page, 'Room 5 now'));
    assert.ok(!page.url().includes('/post/'));
  },

  'the next morning an open chat and home call yesterday by its name': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await listens(stage, crew.id);
    await stage.quiet(2000);
    const { say } = await creator(stage, crew.id);
    await say('The run begins at six.');
    const run = row(page, /^Morning crew ./);
    await run.getByText(/^\d+:\d\d [ap]m$/).waitFor();
    await run.click();
    await see(page, /^Today, \d/);

    await look(page, 'away');
    // The platform's day stays the same: hearing of it, the app would set its clock back.
    stage.hold({ path: '/v1/auth/refresh' });
    // 86,400,000 milliseconds are one day. The clock moves while the page is away, so coming back
    // is what makes it look at the date again.
    await page.clock.setSystemTime(Date.now() + 86_400_000);
    await look(page, 'back');
    await see(page, /^Yesterday, \d/);
    // The old heading must be replaced, not merely joined by a new one.
    assert.equal(await page.getByText(/^Today, \d/).count(), 0);
    await page.goBack();
    await run.getByText('Yesterday', { exact: true }).waitFor();
  },

  'chat opening: the line and the summary wait for a count that comes late': async (stage) => {
    const page = await stage.openApp({ as: 'moderator', path: crew.path });
    await stage.until(() => stage.calls('POST', `${crew.api}/read`).length > 0);
    await comeBackLater(stage, page, async () => {
      // The chat was read to its end before, so all thirty posts are new and "Lap 1." is the first
      // below the line.
      await sayMany(stage, crew.id, 30);
      stage.rule({ path: '/v1/me/screens/*', status: 404 });
      // Both lists of groups come three seconds late, and the screens request fails, so the posts
      // can be there well before the unread count.
      stage.rule({ path: '/v1/me/groups', delayMs: 3000 });
      stage.rule({ path: `/v1/communities/${community}/groups`, delayMs: 3000 });
    });
    await restsInSight(line(page));
    await page.getByRole('button', { name: 'Hide', exact: true }).waitFor();
    await restsInSight(message(page, 'Lap 1.'));
    stage.troubles.splice(0);
  },

  'chat opening: a count comes back when the platform did not hear that it was read': async (stage) => {
    // Demo members have read all that is there when they are first asked for.
    assert.ok(wheels.kept(stage).members.length);
    await sayMany(stage, wheels.id, 3);
    const page = await stage.openApp({ as: 'member' });
    await row(page, /^Slow wheels ./)
      .getByText('3', { exact: true })
      .waitFor();
    // The late failure leaves time for the chat to open and show its line as if the reading had
    // been heard.
    stage.rule({ method: 'POST', path: `${wheels.api}/read`, status: 500, delayMs: 500 });
    await row(page, /^Slow wheels ./).click();
    await line(page).waitFor();
    // With the list of groups cut off, the 3 on the row cannot come from a fresh answer: the app
    // has to put it back by itself.
    stage.rule({ path: `/v1/communities/${community}/groups`, drop: true });
    await stage.until(() => stage.calls('POST', `${wheels.api}/read`).length > 0);
    await page.goBack();
    await row(page, /^Slow wheels ./)
      .getByText('3', { exact: true })
      .waitFor();
    await stage.quiet();
    stage.calm();
  },

  'chat opening: what is scheduled stands in its order below the newest post, which is in sight': async (
    stage,
  ) => {
    const { say } = await creator(stage, crew.id);
    await say('The newest of all');
    // With everything read up to now, nothing counts as new for the creator and the chat opens at
    // its newest post.
    crew.kept(stage).members.find(({ personId: who }) => who === personId('meera'))!.readUpTo =
      new Date().toISOString();
    const inHours = (hours: number) => ({
      scheduledAt: new Date(Date.now() + hours * 3_600_000).toISOString(),
    });
    // The hours are mixed on purpose: 50, 5, 70, 30 must be shown as 5, 30, 50, 70, which is
    // neither the order of saving nor its reverse.
    for (const hours of [50, 5, 70, 30]) await say(`In ${hours} hours`, inHours(hours));
    const page = await stage.openApp({ as: 'creator', path: crew.path });
    await listens(stage, crew.id);
    await stage.quiet();
    await restsInSight(message(page, 'The newest of all'));
    assert.deepEqual(
      await page.getByText(/^In \d+ hours$/).allInnerTexts(),
      [5, 30, 50, 70].map((hours) => `In ${hours} hours`),
    );
    await sayMany(stage, crew.id, 6);
    await restsInSight(message(page, 'Lap 6.'));
  },

  'chat opening: a film that was saved long ago gets a new address': async (stage) => {
    const { say } = await creator(stage, updates.id);
    await say('Watch this');
    // The last stored message is the one just said; the film is attached to it directly in the
    // store.
    updates.kept(stage).messages.at(-1)!.attachments = [film('morning-run')];
    const page = await stage.openApp({ as: 'creator', path: '/' });
    let visit = 'first';
    await page.route('**/v1/uploads/assets/lookup', async (route) => {
      if (route.request().method() !== 'POST') return route.fallback();
      const url = stage.platform.url + new URL(route.request().url()).pathname;
      const response = await route.fetch({ url });
      const { assets } = (await response.json()) as { assets: Asset[] };
      // The mark sits behind a hash, which a browser does not send along, so the film still loads
      // while its address tells which visit fetched it.
      const marked = assets.map((asset) => ({ ...asset, downloadUrl: `${asset.downloadUrl}#${visit}` }));
      return route.fulfill({ response, json: { assets: marked } });
    });
    await page.goto(stage.web + updates.path);
    await message(page, 'Watch this').getByRole('button', { name: /^Play/, disabled: false }).waitFor();
    // The route reads visit at every call, so lookups after the return are marked "second"; the
    // video below must carry that mark and not the saved address.
    await comeBackLater(stage, page, async () => (visit = 'second'));
    await message(page, 'Watch this').waitFor();
    await stage.quiet(1500);
    await message(page, 'Watch this').getByRole('button', { name: /^Play/ }).click();
    await page.locator('video[src*="#second"]').waitFor();
  },
};
