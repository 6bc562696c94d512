/*
 * Two journeys check that what a creator shares arrives once even when the server's answer is
 * lost. Each opens pages for different people on one stage, makes a single POST lose its answer
 * just before the press that sends it, and then looks at both sides: the sender's page and the
 * page of whoever receives it.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, field, hear, press, see } from './frame/acts';
import { listens } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const riverside = demoId('community riverside');
const crew = demoId('group riverside crew');
const COMMUNITY = `/community/${riverside}`;
/**
 * The closing anchor keeps out calls to paths that go on after /links, so the counts below cover
 * only the making of links.
 */
const LINKS = new RegExp(`^/v1/communities/${riverside}/links$`);

export const journeys: Journeys = {
  'growth share: a course reaches a group with the creator’s own words': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: `${COMMUNITY}/groups/${crew}` });
    await field(member, 'Message').waitFor();
    // The member's page has to be open and listening before the creator posts, as the message is
    // expected there without a reload.
    await listens(stage, crew);
    const page = await stage.openApp({ as: 'creator', path: `${COMMUNITY}/share` });
    await button(page, /^Your first half marathon/)
      .first()
      .click();
    await press(page, /^Post in your groups/);
    await field(page, 'Your words').fill('Twelve weeks, and you run to the bridge and back');
    await press(page, 'Choose groups');
    await page.getByRole('checkbox', { name: /^Morning crew/ }).click();
    // Its answer is lost, but not the post.
    stage.rule({ method: 'POST', path: '/v1/communities/*/groups/*/messages', lose: true, times: 1 });
    await press(page, 'Post');
    await see(page, 'Posted in 1 group');
    await hear(member, 'Twelve weeks, and you run to the bridge and back');
    await see(member, 'Your first half marathon');
  },

  'growth share: a link whose answer was lost is made once, and counts who joins through it': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'creator', path: `${COMMUNITY}/links` });
    await press(page, 'New link');
    await field(page, 'Name').fill('Winter fair');
    stage.rule({ method: 'POST', path: '/v1/communities/*/links', lose: true, times: 1 });
    await press(page, 'Make link');
    // The second press must wait for the first call, or the two could run into each other.
    await stage.until(() => stage.calls('POST', LINKS).length === 1);
    await press(page, 'Make link');
    await see(page, 'Your link is ready');
    await see(page, 'Winter fair');
    // The lost call is already the one counted above, so a total of 1 means that the second press
    // got its link without another POST.
    assert.equal(stage.calls('POST', LINKS).length, 1);

    await button(page, /^Winter fair/).click();
    // Only the part from /j/ on is used below, so that the stage opens the path on its own host.
    const address = await page.getByRole('dialog').getByText('/j/').innerText();
    const newcomer = await stage.openApp({ as: 'newcomer', path: address.slice(address.indexOf('/j/')) });
    // Landing in the community comes before the reload, as the creator's count is read anew only
    // then.
    await newcomer.waitForURL((url) => url.pathname.startsWith(COMMUNITY));
    await page.reload();
    await see(page, /opened \w+( times)?\s· 1 joined/);
  },
};
