import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { see } from './frame/acts';
import { leave } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const order = (key: string) => demoId(`order arjun ${key}`);
const plan = (key: string) => `/subscriptions/${demoId(`subscription arjun ${key}`)}`;

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const press = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first().click();

/** Pays in the window that `open` leads to, and gives that window's title. */
async function pay(page: Page, open: () => Promise<void>) {
  const [payment] = await Promise.all([page.waitForEvent('popup'), open()]);
  await button(payment, 'Pay').waitFor();
  const title = await payment.title();
  await leave(payment, 'Pay');
  return title;
}

async function download(page: Page, name: string) {
  const [file] = await Promise.all([page.waitForEvent('download'), button(page, name).click()]);
  assert.match(file.suggestedFilename(), /^invoice-ZM-\d{4}-\d+\.pdf$/);
  return readFile(await file.path(), 'latin1');
}

export const journeys: Journeys = {
  'purchases: an unpaid order is not cancelled offline, is paid later, and opens its group': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: '/orders' });
    await see(page, 'Your orders, and where each one is.');
    await page.getByRole('link', { name: /Algebra without fear/ }).click({ position: { x: 20, y: 20 } });
    await page.waitForURL(`**/orders?pay=${order('unpaid')}`);

    stage.rule({ method: 'POST', path: '/v1/me/orders/*/cancel', drop: true, delayMs: 1500 });
    await button(page, 'Cancel order').click();
    await button(page, 'Cancel order').waitFor({ state: 'hidden' });
    await see(page, 'Couldn’t reach zelmora. Check your internet and try again.');
    stage.troubles.length = 0;

    await pay(page, () => button(page, 'Pay now').click());
    await see(page, 'You’re in:');
    await button(page, 'Open').click();
    await see(page, 'Came with Algebra without fear');
  },

  'purchases: an invoice is saved, and a course that was stuck is opened': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `/invoices/${order('stuck')}` });
    assert.match(await download(page, 'Download PDF'), /^%PDF.*1 x Hills without tears.*Rs 299\.00/s);
    await press(page, 'Check my access');
    await see(page, 'Was stuck, open now');
    await button(page, 'Check again').click();
    await see(page, 'Yours to use');
    assert.equal(stage.calls('POST', /\/fix$/).length, 1);
  },

  'purchases: from Me to an invoice, which takes a company': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/me' });
    await button(page, /^Purchases and plans/).click();
    await button(page, 'Save').click();
    await button(page, 'Saved').waitFor();
    await press(page, 'Invoices');
    await press(page, 'Race belt');
    await press(page, 'Add GSTIN and company');
    const gstin = page.getByRole('textbox', { name: 'GSTIN' });
    await gstin.fill('27aap');
    await button(page, 'Put it on the invoice').click();
    await see(page, 'A GSTIN has 15 letters and digits.');
    await gstin.fill(' 27aapfu0939f1zv ');
    await page.getByRole('textbox', { name: 'Company name' }).fill('Patel (Nashik) Traders');
    await button(page, 'Put it on the invoice').click();
    await see(page, 'Change GSTIN or company');
    assert.match(await download(page, 'Download PDF'), /Patel \\\(Nashik\\\) Traders, GSTIN 27AAPFU0939F1ZV/);
  },

  'purchases: credits are bought and show in the wallet': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/credits' });
    await see(page, /^140$/);
    await see(page, 'Consult, 3 min · Meera Joshi');
    await page.getByRole('radio', { name: /^100 credits/ }).click();
    await button(page, 'Get 100 credits for ₹100').click();
    await pay(page, () => button(page, 'Pay ₹100').click());
    await see(page, 'Credits added');
    await button(page, 'Continue').click();
    await see(page, /^240$/);
    await page.getByText('Bought', { exact: true }).filter({ visible: true }).nth(1).waitFor();
  },

  'purchases: a plan is kept for its offer, paused, resumed and cancelled': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/subscriptions' });
    await press(page, 'Bank & SSC sprint · ₹299');
    assert.match(await download(page, 'PDF'), /Bank & SSC sprint/);
    await pay(page, () => press(page, 'Change how you pay'));
    await see(page, 'Your new way to pay is saved');

    await press(page, 'Cancel plan');
    await button(page, 'Take the offer').click();
    await see(page, /^20% off your next 3\spayments$/);
    await press(page, 'Pause');
    await see(page, 'Pause this plan?');
    await button(page, 'Pause').click();
    await button(page, 'Resume').click();
    await see(page, 'It renews by itself.');
    await press(page, 'Cancel plan');
    await see(page, 'Cancel this plan?');
    await button(page, 'Cancel plan').click();
    await see(page, /^You can join again after /);
  },

  'purchases: a renewal that failed is paid again, in a window over its plan': async (stage) => {
    const page = await stage.openApp({
      as: 'member',
      path: plan('failed'),
      viewport: { width: 1280, height: 800 },
    });
    await see(page, 'Closed for now');
    await button(page, 'Pay again').click();
    await pay(page, () => button(page, 'Pay ₹1,499 again').click());
    await see(page, 'Paid. You are back in.');
    await button(page, 'Done').click();
    await see(page, /^Paid group · \d+ members$/);
  },

  'purchases: a creator gets Pro and turns its renewal on and off': async (stage) => {
    const page = await stage.openApp({ as: 'creator2' });
    await button(page, 'See Pro').click();
    await see(page, /^10% 5%$/);
    stage.rule({ method: 'POST', path: '/v1/me/plan/upgrade', status: 500, times: 1 });
    await button(page, 'Get Pro').click();
    await page
      .getByRole('alert')
      .or(page.getByRole('status'))
      .filter({ hasText: /try again/i })
      .first()
      .waitFor();
    stage.troubles.length = 0;

    assert.equal(await pay(page, () => button(page, 'Get Pro').click()), 'zelmora Pro');
    await see(page, '₹999, paid by you');
    const renewal = (checked: boolean) =>
      page.getByRole('switch', { name: 'Renew automatically', checked, disabled: false });
    await pay(page, () => renewal(false).click());
    await renewal(true).click();
    await button(page, 'Keep it on').click();
    await renewal(true).click();
    assert.equal(stage.calls('POST', '/v1/me/plan/auto-renew').length, 1);
    await button(page, 'Turn off').click();
    await renewal(false).waitFor();
    await see(page, /^Off · Pro ends /);
  },

  'purchases: a dismissed notice comes back when that is refused, and a trial begins': async (stage) => {
    const page = await stage.openApp({ as: 'creator2' });
    stage.rule({ method: 'POST', path: '/v1/me/plan/dismiss', status: 500, delayMs: 1500 });
    await button(page, 'Not now').click();
    await button(page, 'Not now').waitFor({ state: 'hidden' });
    await button(page, 'See Pro').click();
    stage.troubles.length = 0;
    await button(page, 'Start the trial').click();
    await see(page, '14 days left');
  },
};
