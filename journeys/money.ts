/*
 * Plays the creator's money stories: a sale arriving live, a failed payout that gets a new bank
 * account, and who may see earnings and orders. Pages are driven in a browser, while the service's
 * in-memory world supplies the ids and confirms what was really stored. Rules on the stage make
 * single calls fail or lose their answers, and the errors this causes are taken off the stage's
 * trouble list before the story goes on. Downloads are read back from disk, so file names and
 * contents are checked as well as the screen.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { payoutAccountOf } from '@/service/money/payouts/payoutAccount';
import { payoutsOf } from '@/service/money/payouts/payouts';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, press, pressText, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const earnings = `/community/${demoId('community riverside')}/earnings`;

/**
 * Starts listening for the download before running the action; the other way round, a quick
 * download could be missed.
 */
async function download(page: Page, act: () => Promise<unknown>) {
  const [file] = await Promise.all([page.waitForEvent('download'), act()]);
  return { name: file.suggestedFilename(), text: await readFile(await file.path(), 'utf8') };
}

export const journeys: Journeys = {
  'money: a sale comes in while the creator looks, and the sales are saved': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: earnings });
    // What falls out of the last 30 days depends on the hour.
    const call = await callerAs(stage.platform.url, 'creator');
    // The amount is in paise, so 100 of them make a rupee. Reading it at run time gives the base
    // that the sale is added to.
    const { salesLast30Paise } = (await call('GET /v1/me/earnings')) as { salesLast30Paise: number };
    const before = salesLast30Paise / 100;
    await see(page, `+₹${before.toLocaleString('en-IN')}`);
    const buyer = await stage.openApp({
      as: 'member',
      path: `/buy/${demoId('product riverside squad')}`,
    });
    await leave(await openPayment(buyer, 'Join for ₹499'), 'Pay');
    await see(buyer, 'Open the group');
    await see(page, 'Sold: 10K squad');
    // Of the ₹499 paid, ₹24.95 is held back and ₹474.05 reaches the creator. The 30-day figure
    // below grows by the full ₹499.
    await see(page, '+₹474.05');
    await see(page, `+₹${(before + 499).toLocaleString('en-IN')}`);

    const body = { code: 'server.error', message: 'The books are busy' };
    // One failure with its own message: the page has to show those words, and the second try has
    // to deliver the file.
    stage.rule({ method: 'GET', path: '*/insights/export', status: 500, body, times: 1 });
    await press(page, 'More');
    await pressText(page, 'Download sales');
    await see(page, body.message);
    stage.troubles.splice(0);
    await press(page, 'More');
    const sales = await download(page, () => pressText(page, 'Download sales'));
    assert.match(sales.name, /^zelmora-sales-\d{4}-\d\d-\d\d\.csv$/);
    // The row carries price, deduction and remainder in that order: 499.00 − 24.95 = 474.05.
    assert.match(sales.text, /10K squad.*499\.00,24\.95,474\.05/);
  },

  'money: a payout failed, so its creator gives another account, once, though the answer is lost': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const meera = personBy(world, personId('meera'));
    const page = await stage.openApp({ as: 'creator', path: `${earnings}/payouts` });
    await page.getByRole('tab', { name: /^Needs you/ }).click();
    // Waiting for this text first matters, because the count below does not wait and would be zero
    // on an empty page.
    await see(page, 'Failed');
    // Its money went out again with the next payout.
    assert.equal(await page.getByText('Came back').visible().count(), 0);
    await pressText(page, 'Failed');
    await press(page, 'Fix account');

    await field(page, 'Name at the bank').fill('Meera Joshi');
    await field(page, 'Account number').fill('5010 0123 7890');
    // Typed in small letters on purpose: the bank's name has to appear all the same.
    await field(page, 'IFSC').fill('sbin0001234');
    await see(page, 'State Bank of India');
    await page.getByLabel('Your password', { exact: true }).fill('not it');
    await press(page, 'Save account');
    await see(page, /payouts pause for 3 days/);
    await press(page, 'Change account');
    await see(page, 'That password is wrong');
    stage.troubles.splice(0);
    // A wrong password must leave the stored account untouched, so the old last four digits are
    // still there.
    assert.equal(payoutAccountOf(meera).account?.maskedAccount, '••••4417');

    await page.getByLabel('Your password', { exact: true }).fill(signInOf('creator').password);
    // The attempt with the wrong password also posted, so the record is cleared before counting
    // the real one.
    stage.forgetCalls();
    // The call goes through but its answer is lost once. The page has to find out that the account
    // was saved instead of posting again.
    stage.rule({ method: 'POST', path: '*/payout-account', lose: true, times: 1 });
    await press(page, 'Save account');
    await press(page, 'Change account');
    await see(page, 'Account saved. We’re checking it.');
    stage.troubles.splice(0);
    assert.equal(stage.calls('POST', /payout-account$/).length, 1);
    // 7890 are the last four digits of the number typed above.
    assert.equal(payoutAccountOf(meera).account?.maskedAccount, '••••7890');

    // Resolving against the page's own address turns the bare path into a full one on the same
    // host.
    await page.goto(new URL(earnings, page.url()).href);
    await see(page, /^Payouts pause for 3 days/);
    const failed = payoutsOf(world, meera).find(({ status }) => status === 'failed')!;
    await page.goto(new URL(`${earnings}/payouts/${failed.id}`, page.url()).href);
    await see(page, /^This goes to your new account on/);
    assert.equal(await button(page, 'Fix account').count(), 0);
    // The last entry of the list is the oldest payout.
    const oldest = payoutsOf(world, meera).at(-1)!;
    await page.goto(new URL(`${earnings}/payouts/${oldest.id}`, page.url()).href);
    const statement = await download(page, () => button(page, 'Save statement').click());
    assert.match(statement.text, /^date,what,description,order,amount_inr\n/);

    const target = payoutAccountOf(meera);
    // Fails the new account directly in the world. The spread keeps its other details, so just the
    // status changes.
    target.account = { ...target.account!, status: 'failed' };
    await page.goto(new URL(earnings, page.url()).href);
    await see(page, /^Payouts pause for 3 days/);
    await see(page, 'Paid to you, once you add an account');
    assert.equal(await page.getByText(/^Goes out on/).count(), 0);

    // A newer platform may say what this app does not know yet: the other payouts are there all the same.
    const [newest, ...others] = payoutsOf(world, meera);
    // Puts a status the app does not know on the newest payout and leaves the rest real. One odd
    // entry must not take the whole list down.
    const payouts = [{ ...newest, status: 'on_hold' }, ...others];
    stage.rule({ path: '/v1/me/payouts', status: 200, body: { payouts, nextCursor: null } });
    await page.goto(new URL(`${earnings}/payouts`, page.url()).href);
    await see(page, 'Came back');
  },

  'money: the team sees no earnings, and the orders only with their right': async (stage) => {
    const { world } = stage.platform.service;
    const page = await stage.openApp({ as: 'moderator', path: earnings });
    await see(page, 'Only the creator sees earnings');
    const orders = new URL(earnings.replace('earnings', 'orders'), page.url()).href;
    await page.goto(orders);
    await see(page, 'Your role doesn’t include this');
    // The refusal has to come before any request: the page may not ask for earnings or orders and
    // then hide the answer.
    assert.deepEqual(stage.calls('GET', /^\/v1\/(me\/earnings|communities\/[^/]+\/orders)/), []);

    const riverside = communityBy(world, demoId('community riverside'));
    // Grants the right in the world while the page is open; the reload picks it up.
    riverside.team.find(({ personId: id }) => id === personId('sunita'))!.permissions.push('orders.manage');
    await page.reload();
    await see(page, 'Club cap');
    // Whoever looks after orders delivers what is made to order, too.
    await page.goto(`${stage.web}/community/${riverside.id}/manage`);
    await press(page, /^Made to order/);
    await see(page, 'Being made');
  },
};
