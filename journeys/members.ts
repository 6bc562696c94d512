/*
 * Plays member-management stories in a real browser against a running platform, with roles such as
 * creator, moderator and newcomer. A story opens a page for a role through the stage, acts on what
 * is visible, and reads the outcome from the screen, the page's address or the service's in-memory
 * world. Some stories run two pages side by side, so what one person does has to show up for the
 * other. Changing the world directly stands for something that happens behind the open page's
 * back.
 */
import assert from 'node:assert/strict';

import { isLive, subscriptionsOf } from '@/service/money/storedSubscriptions';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const at = (handle: string, path: string) => `/community/${demoId(`community ${handle}`)}/${path}`;

export const journeys: Journeys = {
  'members: three are picked, one is gone already, two are removed': async (stage) => {
    const { world } = stage.platform.service;
    // A function rather than a number, because it is asked before and after the removal. A plan
    // set to cancel at the period's end is left out, so the count drops whether the removal ends
    // the plan at once or at its period's end.
    const plansOfNeha = () =>
      subscriptionsOf(world).filter(
        (plan) => plan.buyerId === personId('neha') && isLive(plan) && !plan.cancelAtPeriodEnd,
      ).length;
    const before = plansOfNeha();
    const page = await stage.openApp({ as: 'creator', path: at('riverside', 'members') });
    await press(page, 'Select');
    await see(page, 'Meera Joshi');
    // count() does not wait, so the name has to be on screen first; otherwise zero could just mean
    // an unloaded list.
    assert.equal(await page.getByRole('checkbox', { name: 'Meera Joshi' }).count(), 0);
    for (const name of ['Rohit Shinde', 'Neha Kulkarni', 'Imran Qureshi']) {
      // Each search narrows the list to another first name, so the earlier ticks have to survive
      // being filtered out of sight.
      await page.getByRole('searchbox').filter({ visible: true }).fill(name.split(' ')[0]!);
      await page.getByRole('checkbox', { name }).click();
    }
    const riverside = communityBy(world, demoId('community riverside'));
    const imran = riverside.members.find((member) => member.personId === personId('imran'))!;
    // Imran goes after he was ticked. The page still offers to remove 3, and the service finds 2
    // to remove and 1 to skip.
    imran.status = 'removed';
    await press(page, 'Remove 3');
    await press(page, 'Remove all 3');
    await see(page, 'Removed 2 members. Skipped 1: 1 already gone.');
    assert.ok(before > 0);
    assert.ok(plansOfNeha() < before);
  },

  'members: a newcomer asks for a community, answers to a call, is let in, and writes there': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'newcomer', path: '/join/TADKA1' });
    await see(page, 'Your request is with the creator');
    const team = await stage.openApp({ as: 'moderator', path: at('tadka', 'join-requests') });
    const card = team.getByRole('article').filter({ hasText: 'Pooja Nair' });
    await button(card, /^Ask for a call/).click();
    await card.getByText(/^Call asked\s· /).waitFor();
    await page.goto(`${stage.web}/notifications`);
    await press(page, /would like a short call/);
    await page.getByRole('textbox').filter({ visible: true }).last().fill('Today at five?');
    await button(page, 'Send message').click();
    await see(page, 'Today at five?');
    await button(card, /^Let in/).click();
    // The newcomer's page moves on once the request has left the team's list, so the approval has
    // been handled by then.
    await card.waitFor({ state: 'detached' });
    await page.goto(`${stage.web}/notifications`);
    await see(page, 'You are in this community now. Say hello!');
    await page.goto(`${stage.web}${at('tadka', `groups/${demoId('group tadka today')}`)}`);
    await page.getByRole('textbox').filter({ visible: true }).last().fill('Hello from Kochi');
    await button(page, 'Send').click();
    await see(page, 'Hello from Kochi');
  },

  'members: somebody is asked for a call, then let in': async (stage) => {
    const page = await stage.openApp({ as: 'creator2', path: at('ledger', 'join-requests') });
    const card = page.getByRole('article').filter({ hasText: 'Arjun Patel' });
    await see(page, 'Salaried, and this is my first return.');
    // The dot in "0.strikes" takes whichever single character separates the number from the word,
    // a no-break space included.
    await card.getByText(/Tax season help\s· \d+ (weeks|months) in\s· 0.strikes/).waitFor();
    await button(card, /^Ask for a call/).click();
    await card.getByText(/^Call asked\s· /).waitFor();
    await button(card, /^Let in/).click();
    await card.waitFor({ state: 'detached' });
    const group = demoId('group ledger tax');
    // The member role signs in as Arjun, the person just let in, so seeing the group's messages
    // proves his new access.
    const member = await stage.openApp({ as: 'member', path: at('ledger', `groups/${group}`) });
    await see(member, 'Found the rent receipts. They were in the rice tin.');
  },

  'members: whoever writes to a member on a slow line, and leaves, is not taken to the chat': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'creator', path: at('riverside', 'members') });
    // Holds back the answer to the thread request until the returned function is called.
    const answer = stage.hold({ method: 'POST', path: '/v1/communities/*/inbox/threads' });
    await press(page, /^Farhan Sheikh/);
    const sent = page.waitForRequest(
      (call) => call.method() === 'POST' && call.url().endsWith('/inbox/threads'),
    );
    // The wait for the request starts before the press; started afterwards, it could miss a
    // request that had already gone out.
    await Promise.all([sent, press(page, 'Send a message')]);
    await press(page, 'Back');
    await stage.quiet();
    const left = page.url();
    answer();
    // With the answer released, the page gets time to react. A late jump to the chat would change
    // the address noted after Back.
    await stage.quiet(1500);
    assert.equal(page.url(), left);
  },
};
