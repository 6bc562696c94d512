import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { consultSessionsOf } from '@/service/consults/storedConsults';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, press, pressText, see } from './frame/acts';
import { leave } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const order = (key: string) => demoId(`order arjun ${key}`);
const plan = (key: string) => `/subscriptions/${demoId(`subscription arjun ${key}`)}`;

/** Pays in the window that `open` leads to, and gives that window's title. */
async function pay(page: Page, open: () => Promise<void>) {
  const [payment] = await Promise.all([page.waitForEvent('popup'), open()]);
  await button(payment, 'Pay').waitFor();
  const title = await payment.title();
  await leave(payment, 'Pay');
  return title;
}

async function download(page: Page, name: string) {
  const [file] = await Promise.all([page.waitForEvent('download'), press(page, name)]);
  assert.match(file.suggestedFilename(), /^invoice-ZM-\d{4}-\d+\.pdf$/);
  return readFile(await file.path(), 'latin1');
}

/** Above the member who waits for a chat at the foot of the page. */
const centre = (page: Page, name: string) =>
  button(page, name)
    .last()
    .evaluate((found) => found.scrollIntoView({ block: 'center' }));

export const journeys: Journeys = {
  'purchases: an unpaid order is not cancelled offline, is paid later, and opens its group': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: '/orders' });
    await see(page, 'Your orders, and where each one is.');
    await page.getByRole('link', { name: /Algebra without fear/ }).click({ position: { x: 20, y: 20 } });
    await page.waitForURL(`**/orders?pay=${order('unpaid')}`);

    const fail = stage.hold({ method: 'POST', path: '/v1/me/orders/*/cancel', drop: true });
    await press(page, 'Cancel order');
    await button(page, 'Cancel order').waitFor({ state: 'hidden' });
    fail();
    await see(page, 'Couldn’t reach zelmora. Check your internet and try again.');
    stage.troubles.length = 0;

    await pay(page, () => press(page, 'Pay now'));
    await see(page, 'You’re in:');
    await press(page, 'Open');
    await see(page, 'Came with Algebra without fear');
  },

  'purchases: an invoice is saved, and a course that was stuck is opened': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `/invoices/${order('stuck')}` });
    assert.match(await download(page, 'Download PDF'), /^%PDF.*1 x Hills without tears.*Rs 299\.00/s);
    await pressText(page, 'Check my access');
    await see(page, 'Was stuck, open now');
    // A second press right after an answer counts as the same tap.
    await page.waitForTimeout(500);
    await press(page, 'Check again');
    await see(page, 'Yours to use');
    assert.equal(stage.calls('POST', /\/fix$/).length, 1);
  },

  'purchases: help with an order goes to who sold it, and names the order': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `/invoices/${order('stuck')}` });
    await pressText(page, 'Get help with this order');
    await field(page, 'What happened').fill('I would like my money back.');
    await press(page, 'Send');
    await page.waitForURL(/\/help\/(?!new)/);
    const [asked] = stage.calls('POST', /\/communities\/[^/]+\/support\/tickets$/);
    assert.equal((asked!.body as { orderId: string }).orderId, order('stuck'));

    // A seller whom zelmora has paused over a report is not the one to ask.
    const { world } = stage.platform.service;
    communityBy(world, demoId('community riverside')).communityStatus = 'suspended';
    const paused = await stage.openApp({ as: 'member', path: `/invoices/${order('stuck')}` });
    await pressText(paused, 'Get help with this order');
    await see(paused, 'zelmora support');
  },

  'purchases: from Me to an invoice, which takes a company': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/me' });
    await press(page, /^Purchases and plans/);
    await press(page, 'Save');
    await button(page, 'Saved').waitFor();
    await pressText(page, 'Invoices');
    await pressText(page, 'Race belt');
    await pressText(page, 'Add GSTIN and company');
    const gstin = page.getByRole('textbox', { name: 'GSTIN' });
    await gstin.fill('27aap');
    await press(page, 'Put it on the invoice');
    await see(page, 'A GSTIN has 15 letters and digits.');
    await gstin.fill(' 27aapfu0939f1zv ');
    await page.getByRole('textbox', { name: 'Company name' }).fill('Patel (Nashik) Traders');
    await press(page, 'Put it on the invoice');
    await see(page, 'Change GSTIN or company');
    assert.match(
      await download(page, 'Download PDF'),
      /Patel \\\(Nashik\\\) Traders\)[^(]+\(GSTIN 27AAPFU0939F1ZV\)/,
    );
    await pressText(page, 'Change GSTIN or company');
    await press(page, 'Take it off');
    await page.getByText('Change GSTIN or company').waitFor({ state: 'detached' });
  },

  'purchases: credits are bought and show in the wallet': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/credits' });
    await see(page, /^140$/);
    await see(page, 'Consult, 3 min · Meera Joshi');
    await page.getByRole('radio', { name: /^100 credits/ }).click();
    await press(page, 'Get 100 credits for ₹100');
    await pay(page, () => press(page, 'Pay ₹100'));
    await see(page, 'Credits added');
    await press(page, 'Continue');
    await see(page, /^240$/);
    await page.getByText('Bought', { exact: true }).filter({ visible: true }).nth(1).waitFor();
  },

  'purchases: a plan is kept for its offer, paused, resumed and cancelled': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/subscriptions' });
    await pressText(page, 'Bank & SSC sprint · ₹299');
    assert.match(await download(page, 'PDF'), /Bank & SSC sprint/);
    await pay(page, () => pressText(page, 'Change how you pay'));
    await see(page, 'Your new way to pay is saved');

    await pressText(page, 'Cancel plan');
    await press(page, 'Take the offer');
    await see(page, /^20% off your next 3\spayments$/);
    await pressText(page, 'Pause');
    await see(page, 'Pause this plan?');
    await press(page, 'Pause');
    await press(page, 'Resume');
    await see(page, 'It renews by itself.');
    await pressText(page, 'Cancel plan');
    await see(page, 'Cancel this plan?');
    await press(page, 'Cancel plan');
    await see(page, /^You can join again after /);
  },

  'purchases: a break does not hold the seat, and a paused community stops the time of its plans': async (
    stage,
  ) => {
    const { communities } = stage.platform.service.world;
    const chalk = communities.find(({ handle }) => handle === 'chalk')!;
    for (const group of chalk.groups) if (group.price) group.memberCap = 12;
    const page = await stage.openApp({ as: 'member', path: '/subscriptions' });
    await pressText(page, 'Bank & SSC sprint · ₹299');
    await see(page, /^Paid group/);
    await pressText(page, 'Pause');
    await see(page, /Your seat is not held meanwhile\.$/);
    await press(page, 'Keep it as it is');
    await see(page, /^Renews /);
    chalk.communityStatus = 'suspended';
    await page.reload();
    await see(page, 'Your time stands still for now, and nothing is charged.');
    await page.getByText(/^Renews /).waitFor({ state: 'detached' });
  },

  'purchases: a renewal that failed is paid again, in a window over its plan': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: plan('failed'),
      viewport: { width: 1280, height: 800 },
    });
    await see(page, 'Closed for now');
    await press(page, 'Pay again');
    await pay(page, () => press(page, 'Pay ₹1,499 again'));
    await see(page, 'Paid. You are back in.');
    await press(page, 'Done');
    await see(page, /^Paid group\s· \d+ members$/);
  },

  'purchases: a creator gets Pro and turns its renewal on and off': async (stage) => {
    const page = await stage.openApp({ as: 'creator2' });
    await centre(page, 'See Pro');
    await press(page, 'See Pro');
    await see(page, /^10% 5%$/);
    stage.rule({ method: 'POST', path: '/v1/me/plan/upgrade', status: 500, times: 1 });
    await press(page, 'Get Pro');
    await page
      .getByRole('alert')
      .or(page.getByRole('status'))
      .filter({ hasText: /try again/i })
      .first()
      .waitFor();
    stage.troubles.length = 0;

    assert.equal(await pay(page, () => press(page, 'Get Pro')), 'zelmora Pro');
    await see(page, '₹999, paid by you');
    const renewal = (checked: boolean) =>
      page.getByRole('switch', { name: 'Renew automatically', checked, disabled: false });
    await pay(page, () => renewal(false).click());
    await renewal(true).click();
    await press(page, 'Keep it on');
    await renewal(true).click();
    assert.equal(stage.calls('POST', '/v1/me/plan/auto-renew').length, 1);
    await press(page, 'Turn off');
    await renewal(false).waitFor();
    await see(page, /^Off\s· Pro ends /);
  },

  'purchases: a dismissed notice comes back when that is refused, and a trial begins': async (stage) => {
    const page = await stage.openApp({ as: 'creator2' });
    const refuse = stage.hold({ method: 'POST', path: '/v1/me/plan/dismiss', status: 500 });
    await centre(page, 'Not now');
    await press(page, 'Not now');
    await button(page, 'Not now').waitFor({ state: 'hidden' });
    refuse();
    await centre(page, 'See Pro');
    await press(page, 'See Pro');
    stage.troubles.length = 0;
    await press(page, 'Start the trial');
    await see(page, '14 days left');
  },

  'purchases: whoever has left still reads the chats, answers and corrections that they paid for': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const [chalk, ledger] = ['chalk', 'ledger'].map((handle) => demoId(`community ${handle}`));
    const member = await callerAs(stage.platform.url, 'member');
    for (const id of [chalk, ledger]) await member(`POST /v1/communities/${id}/leave`);
    const chat = consultSessionsOf(communityBy(world, ledger!)).find(
      ({ personId: who, status }) => who === personId('arjun') && status === 'ended',
    )!;
    const page = await stage.openApp({ as: 'member', path: `/community/${ledger}/consult/${chat.id}` });
    await press(page, 'Not now');
    await button(page, 'Read the chat').waitFor();
    await button(page, 'Talk again').waitFor({ state: 'hidden' });
    await press(page, 'Read the chat');
    await see(page, chat.messages.findLast(({ body }) => body)!.body!);

    await page.goto(`${stage.web}/community/${chalk}/dm`);
    await see(page, 'Write down the two speeds before you read the question. The rest is one line.');
    await see(page, /^You’re no longer in/);

    const work = demoId('submission Twenty percentage problems arjun');
    await page.goto(`${stage.web}/community/${chalk}/submissions/${work}`);
    await see(page, 'Twenty percentage problems');
    await see(page, /16/);
  },
};
