import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { invitesOf } from '@/service/communities/invites';
import { demoId } from '@/service/frame/ids';
import { broughtTo } from '@/service/people/referralPrograms';
import { assetBy, uploadsOf } from '@/service/uploads/storedAssets';
import { personId } from '@/service/world/people';

import { button, field, press, see, signIn } from './frame/acts';
import { chatOf, messageField, restsInSight } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const warmUp = demoId('reel riverside warm-up');

const like = (page: Page, count: number) => button(page, `Like, ${count}`).first();
const filmsThatPlay = (page: Page) =>
  page.evaluate(() => [...document.querySelectorAll('video')].filter(({ paused }) => !paused).length);

export const journeys: Journeys = {
  'reels: a refused like goes back, a kept one stays, and a comment whose answer is lost is there once, until its author deletes it':
    async (stage) => {
      const page = await stage.openApp({ as: 'member', path: `/riverside?reel=${warmUp}` });
      await press(page, 'Got it');
      stage.rule({ method: 'POST', path: '/v1/reels/*/like', status: 500, times: 1 });
      await like(page, 113).click();
      await stage.until(() => stage.calls('POST', /\/like$/).length === 1);
      await like(page, 113).click();
      await like(page, 114).waitFor();
      await stage.until(() => stage.calls('POST', /\/like$/).length === 2);

      await press(page, 'Comments, 2');
      stage.rule({ method: 'POST', path: '/v1/reels/*/comments', lose: true, times: 1 });
      await field(page, 'Add a comment').fill('See you at six');
      await press(page, 'Send comment');
      await see(page, 'See you at six');
      await page.reload();
      await like(page, 114).waitFor();
      await press(page, 'Comments, 3');
      await see(page, 'See you at six');
      assert.equal(await page.getByText('See you at six').count(), 1);
      await button(page, /^Delete: /)
        .first()
        .click();
      await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
      await page.getByText('See you at six').waitFor({ state: 'detached' });
    },

  'reels: one plays at a time, to the last, and a lost reel leads on': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: '/reels',
      viewport: { width: 1280, height: 800 },
    });
    await press(page, 'Got it');
    const next = button(page, 'Next reel');
    for (let reel = 1; reel <= 6; reel += 1) {
      await page.waitForTimeout(700);
      while ((await filmsThatPlay(page)) !== 1) await page.waitForTimeout(100);
      if (reel < 6) await next.click();
    }
    // The last one is by strangers, on a topic of mine.
    await button(page, 'Join Tadka Table').waitFor();
    assert.ok(await next.isDisabled());
    for (const size of [
      { width: 844, height: 390 },
      { width: 1280, height: 800 },
    ]) {
      await page.setViewportSize(size);
      await restsInSight(button(page, 'Join Tadka Table'));
    }
    await page.mouse.move(640, 400);
    await page.mouse.wheel(0, 700);
    await see(page, 'You’ve seen them all');

    await page.goto(`${stage.web}/reels?reelId=gone&communityId=${riverside}`);
    await see(page, 'This reel doesn’t open');
    await press(page, 'Reels by Meera');
    await see(page, 'Riverside Runners');
  },

  'reels: one that is sent to friends opens from their chat, and for a stranger once they have signed in':
    async (stage) => {
      const page = await stage.openApp({ as: 'member', path: `/reels?reelId=${warmUp}` });
      await press(page, 'Got it');
      await like(page, 113).waitFor();
      await button(page, 'Share').first().click();
      await page.getByRole('checkbox', { name: /^Tea after the run/ }).click();
      await press(page, 'Send');
      await see(page, 'Sent');
      await page.goto(`${stage.web}${chatOf('tea').path}`);
      await page.getByRole('link', { name: /^Three minutes of warm-up/ }).click();
      await like(page, 113).waitFor();
      await page.goBack();
      await messageField(page).waitFor();

      // Whom it brings counts for who shared it.
      const [ref, referrerId] = ['FRIEND1', personId('arjun')];
      const { world } = stage.platform.service;
      invitesOf(world).push({ code: ref, communityId: riverside, referrerId });
      const stranger = await stage.openApp({ path: `/riverside?reel=${warmUp}&ref=${ref}` });
      await see(stranger, 'Three minutes of warm-up');
      await stranger.getByRole('link', { name: 'Sign in' }).click();
      await signIn(stranger, 'newcomer');
      await press(stranger, 'Got it');
      await like(stranger, 113).waitFor();
      assert.deepEqual(
        broughtTo(world, riverside).map((friend) => [friend.referrerId, friend.personId]),
        [[referrerId, personId('pooja')]],
      );
    },

  'reels: a film whose upload broke off is sent again, and posted once though the answer was lost': async (
    stage,
  ) => {
    const member = await stage.openApp({ as: 'member', path: '/reels' });
    await press(member, 'Got it');
    const page = await stage.openApp({
      as: 'creator',
      path: `/community/${riverside}/reels/record`,
      permissions: ['camera', 'microphone'],
    });
    stage.rule({ method: 'POST', path: '/v1/uploads/files', status: 400, times: 1 });
    await press(page, 'Start recording');
    await see(page, /^0:0[1-9]$/);
    // A thumb that goes back too early ends the film, which stays.
    await press(page, 'Back');
    await press(page, 'Send again');
    await field(page, 'Caption').fill('Lace up, we are off');
    await page.getByRole('radio', { name: 'Later' }).click();
    await press(page, 'Schedule');
    await see(page, 'Pick a time that is still to come.');
    await page.getByRole('radio', { name: 'Now' }).click();
    const posts = () => stage.calls('POST', /\/communities\/[^/]+\/reels$/).length;
    assert.equal(posts(), 0);
    stage.rule({ method: 'POST', path: '/v1/communities/*/reels', lose: true, times: 1 });
    await press(page, 'Post');
    await see(page, 'Could not save. Check your internet.');
    await press(page, 'Post');
    await see(page, 'Your reel is out');
    assert.equal(posts(), 1);
    const tile = button(page, /^Lace up, we are off, /);
    await tile.first().waitFor();
    assert.equal(await tile.count(), 1);

    // A slip in its text is put right.
    await tile.click();
    await press(page, 'Edit the text');
    await field(page, 'Caption').fill('Lace up, off we go');
    await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
    await button(page, /^Lace up, off we go, /).waitFor();

    // What was saved opens the page, and gives way to what is new.
    await member.reload();
    const words = member.getByText('Lace up, off we go').first();
    await words.waitFor();
    const box = await words.boundingBox();
    assert.ok(box && box.y > 0 && box.y < member.viewportSize()!.height);
  },

  'reels: a film that was on its way, and what is written for it, outlast an app that the phone ends': async (
    stage,
  ) => {
    const path = `/community/${riverside}/reels/record`;
    const page = await stage.openApp({ as: 'creator', path, permissions: ['camera', 'microphone'] });
    stage.rule({ method: 'POST', path: '/v1/uploads/files', delayMs: 60_000 });
    await press(page, 'Start recording');
    await see(page, /^0:0[1-9]$/);
    await press(page, 'Back');
    await see(page, /%/);
    await page.waitForTimeout(500);
    await page.reload();
    stage.clearRules();
    await field(page, 'Caption').fill('Lace up, we are off');
    await page.goto(stage.web + path);
    await field(page, 'Caption').and(page.getByText('Lace up, we are off')).waitFor();
    stage.calm();
  },

  'reels: one for a single group goes out once that group is picked': async (stage) => {
    const { world } = stage.platform.service;
    const film = { ...assetBy(world, demoId('film morning-run'))!, ownerId: personId('meera') };
    uploadsOf(world).set(film.id, film);
    const path = `/community/${riverside}/reels/post?assetId=${film.id}`;
    const page = await stage.openApp({ as: 'creator', path });
    await page.getByRole('radio', { name: 'One group' }).click();
    await press(page, 'Post');
    await see(page, 'Pick a group');
    await press(page, 'Group');
    await page.getByRole('radio', { name: 'Morning crew' }).click();
    assert.equal(stage.calls('POST', /\/reels$/).length, 0);
    await press(page, 'Post');
    await see(page, 'Your reel is out');
    const [sent] = stage.calls('POST', /\/reels$/);
    assert.partialDeepStrictEqual(sent?.body, {
      audience: 'groups',
      groupIds: [demoId('group riverside crew')],
    });
  },

  'reels: one that was planned for the wrong hour is moved': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${riverside}/reels` });
    await press(page, /^Hills: short steps/);
    await press(page, 'Edit the text or time');
    await press(page, /^When, .* 7:00 am$/);
    const picker = page.getByRole('dialog').last();
    await picker.getByRole('button', { name: 'Done' }).click();
    await see(page, 'Pick a time');
    await picker.getByRole('radio', { name: 'pm' }).click();
    await picker.getByRole('button', { name: 'Done' }).click();
    await button(page, /^When, .* 7:00 pm$/).waitFor();
    await press(page, 'Save');
    await button(page, 'Save').waitFor({ state: 'detached' });
    await press(page, /^Hills: short steps/);
    await press(page, 'Edit the text or time');
    await button(page, /^When, .* 7:00 pm$/).waitFor();
  },
};
