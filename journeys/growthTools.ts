/*
 * These journeys run the growth tools from both ends: a giveaway from its form to an entry in the
 * group chat, a photo from upload through moderation to the wall, and the pages that a role may or
 * may not open. Several pages stay open side by side, and some must change without a reload.
 * Failures are set by rules that hold for one call, so the same press can be tried again and
 * succeed.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { inDays } from '@/service/frame/indiaDays';

import { button, field, hear, pickFiles, press, see } from './frame/acts';
import { chatOf, listens } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const COMMUNITY = `/community/${demoId('community riverside')}`;
const crew = demoId('group riverside crew');
const GIVEAWAYS = /\/giveaways$/;

export const journeys: Journeys = {
  'growth tools: a giveaway whose answer was lost is made once, and a member enters it from the chat': async (
    stage,
  ) => {
    const member = await stage.openApp({ as: 'member', path: `${COMMUNITY}/groups/${crew}` });
    await field(member, 'Message').waitFor();
    await listens(stage, crew);
    const page = await stage.openApp({
      as: 'creator',
      path: `${COMMUNITY}/growth/giveaways/new?at=${inDays(3)}`,
    });
    await field(page, 'Title').fill('Rain shoes');
    // More than the form lets through: 250 is typed, and the giveaway shows 100 winners below.
    await field(page, 'Winners').fill('250');
    await button(page, /^Group,/).click();
    await page.getByRole('radio', { name: /^Morning crew/ }).click();
    stage.rule({ method: 'POST', path: '/v1/communities/*/giveaways', lose: true, times: 1 });
    await press(page, 'Start giveaway');
    // Both the call and the message about the failure are awaited, so that the second press starts
    // from a form that has given up on the first.
    await stage.until(() => stage.calls('POST', GIVEAWAYS).length === 1);
    await see(page, /^Could not save/);
    await press(page, 'Start giveaway');
    await see(page, '100 winners · Be the first to enter');

    await hear(member, 'Rain shoes');
    await press(member, 'Enter');
    await see(member, 'You’re in with 1 entry');
    // The chat's stored messages are counted as well as the page, since a second post of the same
    // giveaway could go unnoticed on the screen.
    const posts = chatOf('crew')
      .kept(stage)
      .messages.filter(({ payload }) => payload?.title === 'Rain shoes');
    assert.equal(posts.length, 1);
    const list = await stage.openApp({ as: 'creator', path: `${COMMUNITY}/growth/giveaways` });
    await button(list, /^Rain shoes.*1 entry/).waitFor();
    // The row with its one entry is awaited first, because count() does not wait and would take a
    // list still loading for an empty one.
    assert.equal(await button(list, /^Rain shoes/).count(), 1);
  },

  'growth tools: a member’s photo waits for the team, and is let through on the wall': async (stage) => {
    const member = await stage.openApp({
      as: 'member',
      path: `${COMMUNITY}/growth/compose/photo?groupId=${crew}`,
    });
    await pickFiles(button(member, 'Add photos'), 'service/assets/scenes/river-sunrise.webp');
    await button(member, 'Remove photo 1').waitFor();
    await field(member, 'Caption').fill('First light at the ghat');
    await press(member, 'Post');
    await see(member, 'Others see your photo once');
    // This page stays open while the team decides, and is never reloaded: the waiting mark has to
    // leave it by itself at the end.
    const wall = await stage.openApp({ as: 'member', path: `${COMMUNITY}/growth/photos?groupId=${crew}` });
    await see(wall, 'Waiting for a check');

    const desk = await stage.openApp({ as: 'moderator', path: `${COMMUNITY}/moderation-queue` });
    await see(desk, 'Photos wait for the team');
    await see(desk, 'First light at the ghat');
    const sunita = await stage.openApp({ as: 'moderator', path: `${COMMUNITY}/growth/photos` });
    await see(sunita, 'Morning crew · 1');
    const approve = button(sunita, 'Approve, First light at the ghat');
    // The first approval fails, and the photo must still be counted as waiting, with 1 beside its
    // group.
    stage.rule({
      method: 'POST',
      path: '/v1/communities/*/groups/*/photos/*/approve',
      status: 500,
      times: 1,
    });
    await approve.click();
    await stage.until(() => stage.calls('POST', /\/approve$/).length === 1);
    await see(sunita, 'Morning crew · 1');
    // The wrong one of two buttons.
    await button(sunita, 'Reject, First light at the ghat').click();
    await see(sunita, 'The post was removed');
    // After the removal the button is called just Approve, without the caption, and it brings the
    // rejected photo through after all.
    await button(sunita, 'Approve').click();
    await see(sunita, 'No photo waits');
    await wall.getByText('Waiting for a check').waitFor({ state: 'detached' });

    await button(wall, 'First light at the ghat').waitFor();
  },

  'growth tools: each page knows whose it is': async (stage) => {
    // Each call opens a page of its own, so the roles and paths do not disturb one another.
    const open = (as: 'manager' | 'member', path: string) =>
      stage.openApp({ as, path: `${COMMUNITY}/growth/${path}` });
    const farhan = await open('manager', 'giveaways/new');
    await button(farhan, 'Start giveaway').waitFor();
    for (const path of ['summary', 'summary/weeks'])
      await see(await open('manager', path), 'Your role doesn’t include this');
    const member = await open('member', 'giveaways');
    await see(member, /only for the team|Only the team/i);
    const squad = await open('member', `giveaways/${demoId('giveaway riverside watch')}`);
    // Waiting for the squad's own button shows that the page has loaded. Without it, the count of
    // zero for Enter would also hold on an empty page.
    await button(squad, 'Join 10K squad').waitFor();
    assert.equal(await button(squad, 'Enter').count(), 0);
  },
};
