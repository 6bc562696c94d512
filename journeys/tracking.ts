/*
 * Follows what a buyer does around an order: returning it, paying for it late, downloading its
 * files, voting on picks and giving gifts. Much of it is about what the app shows before an answer
 * has come and what it takes back when the answer is a refusal or none at all. Pages are reloaded
 * in the middle of things to tell what was kept from what merely stood on the screen. The gift
 * journeys also change or read the service's world, to set up the plans and to see who ends up
 * with the subscription.
 */
import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';
import { subscriptionsOf } from '@/service/money/storedSubscriptions';

import { button, field, press, pressText, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys } from './frame/Stage';

const riverside = `/community/${demoId('community riverside')}`;
const order = (key: string) => `${riverside}/market/orders/${demoId(`order riverside ${key}`)}`;

const READ_MS = 1000;

export const journeys: Journeys = {
  'tracking: a refused return is taken back, and stays when it is sent again': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: order('delivered') });
    const message = 'Returns rest during the festival';
    const body = { code: 'return.paused', message };
    // `hold` keeps the refusal back until `refuse()` is called. That leaves time to see the return
    // shown as accepted before any answer, and then to see it taken back.
    const refuse = stage.hold({ method: 'POST', path: '*/return', status: 409, body, times: 1 });
    await button(page, 'Return').click();
    await field(page, 'Reason').fill('The seam has come apart.');
    await button(page, 'Ask for a return').click();
    await see(page, 'You post it back');
    refuse();
    await see(page, message);
    await see(page, 'Track the parcel');
    assert.equal(await page.getByText('You post it back').count(), 0);
    stage.troubles.splice(0);

    await button(page, 'Return').click();
    // The refusal must not cost the buyer their words: the form opens again with the reason still
    // in it.
    assert.equal(await field(page, 'Reason').inputValue(), 'The seam has come apart.');
    // The wait for the answer starts together with the click, so a quick one is not missed, and
    // the reload cannot cut the request off.
    await Promise.all([page.waitForResponse(/\/return$/), button(page, 'Ask for a return').click()]);
    await page.reload();
    await see(page, 'Waiting for an answer');
    await see(page, 'The seam has come apart.');
  },

  'tracking: an order that was left unpaid is paid on its page, at the second try': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: order('unpaid') });
    await see(page, 'This order is not paid yet');
    // Nobody presses before they have read: quicker presses count as a thumb's second tap.
    await page.waitForTimeout(READ_MS);
    await leave(await openPayment(page, 'Pay ₹947 now'), 'Close');
    // Closing the payment leaves the page busy for a while, hence the long limit of 60 seconds.
    // The second try starts only when that and the dialog are gone.
    await page.getByText('Paying…').waitFor({ state: 'hidden', timeout: 60_000 });
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
    await page.waitForTimeout(READ_MS);
    await leave(await openPayment(page, 'Pay now'), 'Pay');
    await see(page, 'Packed by Meera');
  },

  'tracking: a buyer downloads the second file of an order': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: order('files') });
    // The wait for the download starts along with the click. `nth(1)` is the second button, and
    // the file name below tells that its own file came.
    const [file] = await Promise.all([
      page.waitForEvent('download'),
      button(page, 'Download').nth(1).click(),
    ]);
    assert.equal(file.suggestedFilename(), 'Pace band.pdf');
  },

  'picks: an alert and a vote are kept, a vote that is lost goes back': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${riverside}/market/picks` });
    await button(page, 'Alert me if it drops').click();
    await see(page, 'We’ll tell you when it drops below ₹499.');
    await button(page, 'Done').click();
    await Promise.all([
      page.waitForResponse(/\/vote$/),
      page.getByRole('radio', { name: /Hand torch/ }).click(),
    ]);
    // After the reload, the alert and the vote can no longer come from what the page had merely
    // drawn.
    await page.reload();
    await button(page, 'Alert on').waitFor();
    await see(page, '41 votes');

    // Without `times`, no vote gets an answer from here on. The mark has to return to the hand
    // torch, the last vote that was kept.
    stage.rule({ method: 'POST', path: '*/vote', drop: true });
    await page.getByRole('radio', { name: /Head torch/ }).click();
    await see(page, /Couldn’t reach zelmora/);
    await page.getByRole('radio', { name: /Hand torch.*your vote/ }).waitFor();
    stage.troubles.splice(0);
  },

  'gifts: a member gives three months of a paid group': async (stage) => {
    const { groups } = stage.platform.service.world.communities.find(({ id }) => riverside.endsWith(id))!;
    // 49,900 paise are ₹499 a month, so three months cost the ₹1,497 on the button below.
    const plan = groups.find(({ price }) => price?.interval && price.pricePaise === 49_900)!;
    // Another plan stands first: the gift is of the group that they came from.
    groups.unshift({
      ...plan,
      id: 'other',
      productId: 'other',
      name: 'Other',
      price: { ...plan.price!, pricePaise: 9900 },
    });
    // Had the app taken the first plan in the list, at 9,900 paise, three months would cost ₹297,
    // and the button with ₹1,497 would not be found.
    const page = await stage.openApp({ as: 'member', path: `/buy/${plan.productId}` });
    await pressText(page, 'Buying for someone else?');
    await page.getByRole('radio', { name: /^3 months/ }).click();
    // Accepts each dialog from here on, so that a question about leaving does not stop the reload.
    page.on('dialog', (asked) => void asked.accept());
    await field(page, /^Phone number/).fill('98100 00060');
    // The phone ends the app behind her chat, where her number stands.
    await page.reload();
    // The number is not typed again after the reload: the gift can only be paid if the app has
    // kept it.
    await leave(await openPayment(page, 'Give it for ₹1,497'), 'Pay');
    await see(page, 'Your gift is paid');
    // Two digits were the wrong way round: until somebody has it, it goes to the right one.
    await page.goto(`${stage.web}/orders`);
    await page
      .getByRole('link', { name: /98100 00060/ })
      .first()
      .click({ position: { x: 20, y: 20 } });
    await pressText(page, 'Change whom it is for');
    await field(page, /^Phone number/).fill('98100 00006');
    await press(page, 'Save');
    // The form has to close before the world is read, or the subscription might still belong to
    // the first number.
    await page.getByText('Change whom it is for').first().waitFor({ state: 'hidden' });
    const { world } = stage.platform.service;
    // The last subscription is the gift. It must belong to whoever has the corrected number, which
    // is stored with the country code in front, and it must end with its period instead of
    // renewing.
    const { buyerId, cancelAtPeriodEnd } = subscriptionsOf(world).at(-1)!;
    assert.deepEqual(
      [world.people.find(({ id }) => id === buyerId)?.phone, cancelAtPeriodEnd],
      ['+919810000006', true],
    );
  },

  'gifts: a bottle from the shop place goes to a friend’s address': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${riverside}/shop-place` });
    await button(page, 'Add').first().click();
    await button(page, 'Added').waitFor();
    await page.getByRole('button', { name: /bag/i }).first().click();
    await page.getByText('Send it as a gift').click();
    const address = {
      'Their name': 'Neha Rao',
      'Their phone number': '9810000006',
      'House and street': '8 Lake Road',
      'PIN code': '560001',
      City: 'Bengaluru',
      State: 'Karnataka',
    };
    page.on('dialog', (asked) => void asked.accept());
    // The lines are filled in the order written here. The reload after the PIN code puts the first
    // four to the test, while city and state are typed afterwards; all six are needed for the
    // address to be taken.
    for (const [name, text] of Object.entries(address)) {
      await field(page, name).fill(text);
      // Each line is copied out of her messages, behind which the phone ends the app.
      if (name === 'PIN code') await page.reload();
    }
    await button(page, 'Use this address').click();
    await see(page, 'For Neha Rao');
    await stage.quiet();
    // Whoever closes the app here pays another day.
    await page.reload();
    await see(page, 'For Neha Rao');
    await page.getByRole('button', { name: /^Check out/ }).click();
    // Text in a form field is no text of the page, so the fields' values are searched. The street
    // has to arrive at the checkout without being typed again.
    await page.waitForFunction(() =>
      [...document.querySelectorAll('input')].some(({ value }) => value === '8 Lake Road'),
    );
  },
};
