import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '@/service/frame/ids';
import { consultSessionsOf } from '@/service/learning/consults/storedConsults';
import { moveCredits, walletOf } from '@/service/people/wallet';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, press, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const idOf = (handle: string) => demoId(`community ${handle}`);
const consult = (handle: string, page = '') => `/community/${idOf(handle)}/consult${page}`;

const mine = (stage: Stage) =>
  consultSessionsOf(communityBy(stage.platform.service.world, idOf('ledger'))).findLast(
    (session) => session.personId === personId('arjun'),
  )!;

/** From the offer to the page where a chat's length is chosen. */
async function answerQuestion(member: Page) {
  await press(member, 'Start chat');
  await member.getByRole('textbox').filter({ visible: true }).last().fill('Gold or a fund?');
  await press(member, 'Continue');
  await see(member, 'How long do you want to talk?');
}

async function write(page: Page, to: string, words: string) {
  await page.getByPlaceholder(`Write to ${to}`).filter({ visible: true }).fill(words);
  await press(page, 'Send message');
}

export const journeys: Journeys = {
  'consults: from a question to five stars': async (stage) => {
    communityBy(stage.platform.service.world, idOf('ledger')).niche = 'spiritual_astrology';
    const asCreator = await callerAs(stage.platform.url, 'creator2');
    const creator = await stage.openApp({ as: 'creator2' });
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await see(member, 'Chat · ₹25 a minute');
    await answerQuestion(member);
    await member.getByRole('radio', { name: /^5 minutes/ }).click();
    await press(member, 'Start');
    await see(member, 'Waiting for Vikram');

    await see(creator, 'Arjun Patel wants to chat');
    await press(creator, 'Pick up');
    await see(creator, 'Gold or a fund?');
    await press(creator, 'Pick up');
    await write(member, 'Vikram', 'Hello from Nashik');
    await see(creator, 'Hello from Nashik');
    await write(creator, 'Arjun', 'Both, a little');
    await see(member, 'Both, a little');
    for (const page of [creator, member])
      for (const words of ['Hello from Nashik', 'Both, a little'])
        assert.equal(await page.getByText(words).filter({ visible: true }).count(), 1);

    const before = (await asCreator('GET /v1/me/earnings')) as Record<string, unknown>;
    mine(stage).startedAt = new Date(Date.now() - 70_000).toISOString();
    await stage.until(() => mine(stage).billedMinutes === 2);
    await press(member, 'End chat');
    await member.getByRole('alertdialog').getByRole('button', { name: 'End chat' }).click();
    await press(member, '5 ★');
    await press(member, 'Send rating');
    await see(member, 'You talked to Vikram');
    await see(member, '₹50');

    await see(creator, 'You earned');
    await creator.goto(stage.web + consult('ledger', '/ratings'));
    await see(creator, /Arjun/);
    assert.equal(mine(stage).rating?.stars, 5);
    assert.notDeepEqual(await asCreator('GET /v1/me/earnings'), before);
  },

  'consults: missing credits are paid for, and a start without an answer leads into the chat': async (
    stage,
  ) => {
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await answerQuestion(member);
    await member.getByRole('radio', { name: /^20 minutes/ }).click();
    await leave(await openPayment(member, 'Add ₹335 and start'), 'Close');
    assert.equal(stage.calls('POST', /\/consult\/sessions$/).length, 0);
    stage.rule({ method: 'POST', path: '*/consult/sessions', lose: true, times: 1 });
    await leave(await openPayment(member, 'Add ₹335 and start'), 'Pay');
    await see(member, 'Waiting for Vikram');
    assert.equal(stage.calls('POST', /\/consult\/sessions$/).length, 1);
    await press(member, 'Take it back');
    await see(member, 'You took your request back');
    stage.troubles.length = 0;
  },

  'consults: credits run low in the middle of a chat, and are added without leaving it': async (stage) => {
    const { id, messages } = mine(stage);
    Object.assign(mine(stage), {
      status: 'active',
      // Time enough for a slow machine.
      startedAt: new Date(Date.now() + 120_000).toISOString(),
      endedAt: null,
      billedMinutes: 0,
      billedCredits: 0,
      messages: messages.slice(0, 1),
    });
    const arjun = personBy(stage.platform.service.world, personId('arjun'));
    moveCredits(arjun, 10 - walletOf(arjun).credits, { kind: 'credit_spend' });
    const member = await stage.openApp({ as: 'member', path: consult('ledger') });
    await press(member, 'Back to your chat');
    await press(member, 'Add credits');
    await see(member, 'Add credits and keep talking');
    await press(member, 'Add ₹100');
    await leave(await openPayment(member, 'Pay ₹100'), 'Pay');
    await press(member, 'Continue');
    await button(member, 'End chat').waitFor();
    await see(member, /^Free for/);
    assert.equal(await button(member, 'Add credits').count(), 0);
    await press(member, 'Back');
    await button(member, 'Back to your chat').waitFor();
    assert.equal(mine(stage).id, id);
  },

  'consults: a moderator without the right to chats sees what members see': async (stage) => {
    const page = await stage.openApp({ as: 'moderator', path: consult('riverside') });
    await button(page, 'Leave a request').waitFor();
    assert.equal(await page.getByRole('switch').count(), 0);
    const call = await callerAs(stage.platform.url, 'moderator');
    const path = `/v1/communities/${idOf('riverside')}/consult/settings`;
    const refused = (await call(`PUT ${path}`, { onlineNow: true })) as { code: string };
    assert.equal(refused.code, 'staff.not_allowed');
  },
};
