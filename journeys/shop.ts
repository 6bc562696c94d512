/*
 * Buys things in the shop as a member, from the product page through bag and checkout to a
 * separate payment page and the order, and checks the amounts on the way. The pages are pressed as
 * a shopper would, while stored hands out the live product, so that a journey can change a price,
 * a stock or a size behind the open page. Whether somebody paid once, twice or not at all is read
 * from newOrders, out of the service's world and not from the screen. Rules on the stage drop,
 * lose or hold answers until they are cleared, used up or released.
 */
import { readFile } from 'node:fs/promises';
import assert from 'node:assert/strict';

import { forgetSale } from '@/service/money/bought';
import { couponsOf } from '@/service/money/coupons';
import { demoId } from '@/service/frame/ids';
import { formsOf } from '@/service/intake/storedForms';
import { productsOf } from '@/service/market/storedProducts';
import { demoProductId } from '@/service/market/demoProductList';
import { ordersOf } from '@/service/money/storedOrders';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, see } from './frame/acts';
import { STEP_MS } from './frame/patience';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const shop = `/community/${riverside}/market`;
const pageOf = (key: string) => `${shop}/products/${demoProductId('riverside', key)}`;

/**
 * The journeys write to what this returns, and the platform then sells by the new values, so it
 * has to stay the stored object and not become a copy. An unknown key gives undefined in spite of
 * the exclamation mark and fails at the first use.
 */
const stored = ({ platform }: Stage, key: string) =>
  productsOf(communityBy(platform.service.world, riverside)).find(
    ({ id }) => id === demoProductId('riverside', key),
  )!;

/**
 * Leaves out orders dated at or before the start of the world, so an empty list means that the
 * journey itself has ordered nothing so far.
 */
const newOrders = ({ platform: { service } }: Stage) =>
  ordersOf(service.world).filter(({ createdAt }) => Date.parse(createdAt) > service.world.startedAt);

/**
 * Puts a required question before the payment of one product. It writes into the stored forms, so
 * it is called before the page opens; the buyer then meets the field after pressing Pay and before
 * the payment page.
 */
const askForName = (stage: Stage, key: string) =>
  formsOf(communityBy(stage.platform.service.world, riverside)).push({
    id: key,
    ownerType: 'product',
    ownerId: stored(stage, key).id,
    title: 'Yours alone',
    when: 'before_pay',
    fields: [{ key: 'name', type: 'text', label: 'Name on the back', required: true }],
    answers: [],
  });

export const journeys: Journeys = {
  'a member goes from the shop to a paid order': async (stage) => {
    askForName(stage, 't-shirt');
    const page = await stage.openApp({ as: 'member', path: shop });
    await press(page, /^Club T-shirt/);
    await press(page, 'Add to bag');
    await press(page, 'Tell me');
    await button(page, 'On the list').waitFor();
    await page.getByRole('radio', { name: /^M/ }).click();
    await press(page, 'Add · ₹599');
    await see(page, 'Club T-shirt is in your bag');
    await press(page, 'Bag, 1 item');
    await press(page, 'Check out · ₹648');

    await field(page, 'PIN code').fill('560001');
    await field(page, 'State').fill('Maharashtra');
    await see(page, 'This PIN code is in Bengaluru, not in Maharashtra.');
    await press(page, 'Continue');
    // The wrong pair stops the checkout, but the state that the shopper chose is left as it was.
    // They mend the PIN code instead: 422001 lies in Maharashtra, and the next press goes through.
    assert.equal(await field(page, 'State').inputValue(), 'Maharashtra');
    await field(page, 'PIN code').fill('422001');
    await press(page, 'Continue');

    await page.getByText('Have a coupon?').click();
    await field(page, 'Coupon code').fill('walk99');
    await press(page, 'Apply');
    await see(page, 'This coupon does not exist');
    // Small letters do for RUN10. It takes a tenth off the shirt alone: 59.90 of 599, and 648 −
    // 59.90 leaves 588.10.
    await field(page, 'Coupon code').fill('run10');
    await press(page, 'Apply');
    await see(page, 'You save ₹59.90');
    await press(page, 'Pay ₹588.10');
    await field(page, 'Name on the back').fill('Arjun');
    const payment = await openPayment(page, 'Continue');
    await see(payment, '₹588.10');
    await leave(payment, 'Pay');
    await see(page, 'Thank you');
    // Phones load a tab anew that was left for a while.
    await page.waitForURL(/paid=/);
    await page.reload();
    await see(page, 'Thank you');
    assert.deepEqual(
      newOrders(stage).map(({ status, totalPaise, parcel }) => [
        status,
        totalPaise,
        parcel?.shippingAddress?.pincode,
      ]),
      [['paid', 58_810, '422001']],
    );
    // The second variant is size M, the one picked above.
    assert.equal(stored(stage, 't-shirt').variants[1]?.stock, 7);

    await press(page, 'Back to the shop');
    await button(page, 'View bag').filter({ visible: true }).first().waitFor();
    await page.goto(`${stage.web}/orders`);
    await see(page, 'Your orders, and where each one is.');
    await see(page, 'Club T-shirt');
    await see(page, 'Packing');
  },

  'on a slow network, nothing can be changed any more between the press and a paid order': async (stage) => {
    // hold keeps this answer back until goOn is called. That stretches the moment between the
    // press and the payment page, so that the checkout can be looked at in it.
    const goOn = stage.hold({ method: 'GET', path: '*/intake-owners/*' });
    const page = await stage.openApp({ as: 'member', path: pageOf('cap') });
    await press(page, 'Buy for ₹349');
    await press(page, 'Continue');
    await button(page, 'Change').first().waitFor();
    // Not awaited here: the payment cannot open before goOn runs, so waiting at this point would
    // hang the journey. The promise is picked up after the release.
    const payment = openPayment(page, 'Pay ₹398');
    await button(page, 'Opening the payment…').waitFor();
    assert.deepEqual([await button(page, 'Change').count(), newOrders(stage).length], [0, 0]);
    goOn();
    await leave(await payment, 'Pay');
    await see(page, 'Thank you');
    assert.equal(newOrders(stage).length, 1);
  },

  'a shopper whose answer is lost after paying pays once, also after a restart': async (stage) => {
    askForName(stage, 'cap');
    const page = await stage.openApp({ as: 'member', path: `${pageOf('cap')}?coupon=RUN10` });
    await press(page, 'Buy for ₹349');
    await press(page, 'Continue');
    await press(page, 'Pay ₹363.10');
    await field(page, 'Name on the back').fill('Arjun');
    const payment = await openPayment(page, 'Continue');
    stage.rule({ method: 'GET', path: '/v1/orders/*', drop: true });
    await leave(payment, 'Pay');
    await see(page, /Please don’t pay again/);
    assert.equal(await button(page, /^Pay/).count(), 0);

    await page.reload();
    await press(page, 'Continue');
    await see(page, 'We are checking your payment');
    // After the reload the button is back, but a press now leads to a question first. Cancelling
    // it must leave a single order.
    await press(page, 'Pay ₹363.10');
    await see(page, 'Pay a second time?');
    await press(page, 'Cancel');
    stage.clearRules();
    await page.getByText('Thank you').waitFor({ timeout: 2 * STEP_MS });
    assert.deepEqual(
      newOrders(stage).map(({ status }) => status),
      ['paid'],
    );
    stage.troubles.splice(0);
  },

  'a shopper whose phone closed the app before they paid is soon asked to pay': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('cap') });
    await press(page, 'Buy for ₹349');
    await press(page, 'Continue');
    await press(page, 'Have a coupon?');
    await field(page, 'Coupon code').fill('RUN10');
    await press(page, 'Apply');
    await openPayment(page, 'Pay ₹363.10');
    // Moves the browser's clock 16 minutes on, while the platform keeps its own time. By that
    // clock the app decides that the payment has been open long enough to stop calling it a check
    // in progress.
    await page.clock.setSystemTime(Date.now() + 16 * 60_000);
    await page.reload();
    await press(page, 'Continue');
    await see(page, 'No payment has arrived');
    await button(page, 'Pay ₹363.10').waitFor();
    assert.equal(await page.getByText('We are checking your payment').count(), 0);
    await press(page, 'View');
    await see(page, 'If no money has left your account, you can pay now.');
    await press(page, 'Pay now');
    // Goes on with the order that is already there: at the end there is one new order, not an
    // abandoned one next to a paid one.
    await leave(await openPayment(page, 'I did not pay, go on'), 'Pay');
    await stage.until(() => newOrders(stage).some(({ status }) => status === 'paid'));
    assert.equal(newOrders(stage).length, 1);
  },

  'what was paid for behind an app that the phone had ended is not in the bag the next time': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('cap') });
    await press(page, 'Buy for ₹349');
    await press(page, 'Continue');
    const payment = await openPayment(page, 'Pay ₹398');
    // The checkout is left before paying, so it cannot notice the payment and empty the bag. That
    // must have happened by the next visit, here five hours later by the browser's clock.
    await page.goto(`${stage.web}/hub`);
    await leave(payment, 'Pay');
    await page.clock.setSystemTime(Date.now() + 5 * 3_600_000);
    await page.goto(`${stage.web}${shop}/checkout`);
    await see(page, 'Your bag is empty');
  },

  'a shopper who comes back to the bag later pays the price of the offer': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: `${pageOf('cap')}?coupon=RUN10` });
    await see(page, '₹34.90 comes off at checkout');
    await press(page, 'Add to bag');
    await press(page, 'Add · ₹349');
    await see(page, 'Club cap is in your bag');
    await page.goto(`${stage.web}${shop}/checkout`);
    await press(page, 'Check out · ₹363.10');
    await press(page, 'Continue');
    await see(page, 'RUN10');
    await press(page, 'Remove');
    await button(page, 'Pay ₹398').waitFor();

    const coupons = couponsOf(communityBy(stage.platform.service.world, riverside));
    // Copies the terms of the first coupon and changes its id, its code and the product it holds
    // for, so the two differ in nothing else.
    coupons.push({ ...coupons[0]!, id: 'torch', code: 'TORCH', productIds: [stored(stage, 'torch').id] });
    await page.goto(`${stage.web}${pageOf('torch')}?coupon=TORCH`);
    await press(page, 'Buy for ₹899');
    await press(page, 'Continue');
    // The larger of two is in force, as long as it holds.
    await see(page, /For the one on Head torch, order it by itself/);
    // Archives the first coupon in the stored list. After the reload the app has to fall back on
    // TORCH by itself; setting archivedAt to null further down brings the first one back, and the
    // cap costs 398 − 34.90 = 363.10 again.
    coupons[0]!.archivedAt = new Date().toISOString();
    await page.reload();
    await press(page, 'Continue');
    await see(page, 'TORCH');
    assert.equal(await page.getByText(/order it by itself/).count(), 0);
    coupons[0]!.archivedAt = null;
    await press(page, 'Remove: Head torch');
    await button(page, 'Pay ₹363.10').waitFor();
  },

  'a shopper who has seen the first order paid pays for the second': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('cap') });
    const buy = async () => {
      await press(page, 'Buy for ₹349');
      await press(page, 'Continue');
      await leave(await openPayment(page, 'Pay ₹398'), 'Pay');
    };
    stage.rule({ method: 'GET', path: '/v1/orders/*', drop: true });
    await buy();
    await see(page, /Please don’t pay again/);
    // The list of orders still loads while the answers on single orders are dropped, so this is
    // where the phone learns that the first purchase is over. Without that, the second one would
    // meet the warning not to pay again.
    await page.goto(`${stage.web}/orders`);
    await see(page, 'Packing');
    // The phone needs a moment to keep it that this one is over.
    await stage.quiet();
    stage.clearRules();
    await page.goto(stage.web + pageOf('cap'));
    await buy();
    await see(page, 'Thank you');
    // Two orders with one piece each: the second purchase neither reuses the first order nor
    // carries the first cap along.
    assert.deepEqual(
      newOrders(stage).map(({ status, items }) => [status, items[0]?.quantity]),
      [
        ['paid', 1],
        ['paid', 1],
      ],
    );
    stage.troubles.splice(0);
  },

  'a shopper is told of a new price, and buys the last piece at the second try': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('torch') });
    await press(page, 'Buy for ₹899');
    await press(page, 'Back');
    // Pressing Buy again after going back must not put a second torch into the bag; the total
    // stays at 899 and does not become 1798.
    await press(page, 'Buy for ₹899');
    await press(page, 'Continue');
    await button(page, 'Pay ₹899').waitFor();
    // 94,950 paise are ₹949.50. The change comes after the page has shown 899, so the press on Pay
    // is what finds out that the total is out of date.
    stored(stage, 'torch').pricePaise = 94_950;
    await press(page, 'Pay ₹899');
    await see(page, 'The total has just changed to ₹949.50. You have not been charged.');
    await see(page, 'Head torch was ₹899 and is now ₹949.50.');

    await leave(await openPayment(page, 'Pay ₹949.50'), 'Close');
    await see(page, 'Checking your payment…');
    await button(page, 'Pay ₹949.50').waitFor({ timeout: 2 * STEP_MS });
    await leave(await openPayment(page, 'Pay ₹949.50'), 'Pay');
    await see(page, 'Thank you');
    assert.deepEqual(
      newOrders(stage).map(({ status }) => status),
      ['paid'],
    );
    assert.equal(stored(stage, 'torch').stock, 0);
  },

  'a shopper who looks back and takes another size buys that one alone': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('t-shirt') });
    const pick = async (size: RegExp) => {
      await press(page, 'Buy for ₹599');
      await page.getByRole('radio', { name: size }).click();
      // The page and the size picker have a button of the same name; the last one is the picker's.
      await button(page, 'Buy for ₹599').last().click();
    };
    await pick(/^M/);
    await press(page, 'Back');
    await pick(/^L/);
    await see(page, 'Your bag also has this in M.');
    await press(page, 'Only L');
    await press(page, 'Continue');
    // 599 + 49 for a single shirt. Had M stayed in, the shirts alone would come to 1198.
    await button(page, 'Pay ₹648').waitFor();
  },

  'a shopper reads before paying what the seller now sends, in which colour or size': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('t-shirt') });
    await press(page, 'Add to bag');
    await page.getByRole('radio', { name: /^M/ }).click();
    await press(page, 'Add · ₹599');
    await see(page, 'Club T-shirt is in your bag');
    const size = stored(stage, 't-shirt').variants[1]!;
    // Changes the variant in place, so the bag still finds the M it was given and shows it under
    // the new label. Emptying variants later takes the choice away altogether, and the bag asks
    // for a new one.
    Object.assign(size, { label: 'Kids', options: { Size: 'Kids' } });
    stored(stage, 't-shirt').name = 'Club vest';
    await page.goto(`${stage.web}${shop}/checkout`);
    await see(page, 'Kids · ₹599');
    await press(page, 'Check out · ₹648');
    await press(page, 'Continue');
    await see(page, 'Club vest');
    await see(page, 'Kids · ₹599');
    stored(stage, 't-shirt').variants = [];
    await page.goto(`${stage.web}${shop}/checkout`);
    await see(page, 'Choose again');
    await see(page, /^Club vest now comes in other sizes or colours/);
  },

  'a seller who replaces a file reads who gets the new one': async (stage) => {
    const { id } = stored(stage, 'plan');
    const page = await stage.openApp({ as: 'creator', path: `${shop}/manage/new-product?productId=${id}` });
    await see(page, 'Only buyers and your team can open it.');
    await pickFiles(button(page, /^File, /), {
      name: 'February.pdf',
      mimeType: 'application/pdf',
      buffer: Buffer.from('%PDF-1.4'),
    });
    await see(page, /^Earlier buyers get this file, too/);
  },

  'a shopper sees what else the bag pays for, takes out what has gone, and has the file at once': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('bottle') });
    await press(page, 'Add to bag');
    await press(page, 'Add · ₹449');
    await button(page, 'Bag, 1 item').waitFor();
    await page.goto(stage.web + pageOf('cap'));
    await press(page, 'Buy for ₹349');
    await press(page, 'Continue');
    // 449 + 349 + 49, so the 49 is added once for the whole bag and not for each item.
    await button(page, 'Pay ₹847 for 2 items').waitFor();
    stored(stage, 'bottle').stock = 0;
    await press(page, 'Pay ₹847 for 2 items');
    await see(page, 'Steel bottle is sold out. Take it out to go on.');
    await press(page, 'Take it out');
    await button(page, 'Pay ₹398').waitFor();

    await page.goto(stage.web + pageOf('plan'));
    await press(page, 'Buy for ₹299');
    await press(page, 'Continue');
    await leave(await openPayment(page, 'Pay ₹697 for 2 items'), 'Pay');
    await press(page, 'See the order');
    await see(page, 'Packed by Meera');
    // The wait for the download begins together with the press, as a download that starts at once
    // could be missed otherwise.
    const [file] = await Promise.all([page.waitForEvent('download'), press(page, 'Download')]);
    assert.equal(file.suggestedFilename(), '10K plan.pdf');
    stage.troubles.splice(0);
  },

  'a shopper who looked at one file, and takes the bundle that it comes with, pays for it once': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('plan') });
    await press(page, 'Buy for ₹299');
    await button(page, 'Pay ₹299').waitFor();
    await page.goto(stage.web + pageOf('starter'));
    await press(page, 'Buy for ₹649');
    await see(page, '10K plan comes with Starter bundle. Take it out to go on.');
    await press(page, 'Take it out');
    await button(page, 'Pay ₹649').waitFor();
  },

  'a shopper takes a free file alone, downloads it, and keeps the rest of the bag': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: pageOf('bottle') });
    await press(page, 'Add to bag');
    await press(page, 'Add · ₹449');
    await button(page, 'Bag, 1 item').waitFor();

    await page.goto(
      `${stage.web}/community/${demoId('community ledger')}/market/products/${demoProductId('ledger', 'budget')}`,
    );
    await press(page, 'Add to bag');
    await see(page, 'What you added from Riverside Runners will be taken out.');
    // Another community's goods would push out what is in the bag. Cancelling keeps the bottle,
    // and the count of one item further down relies on that.
    await press(page, 'Cancel');

    // As somebody who has not taken it yet.
    const { world } = stage.platform.service;
    forgetSale(
      world,
      communityBy(world, riverside),
      demoProductId('riverside', 'stretch'),
      personId('arjun'),
    );
    await page.goto(stage.web + pageOf('stretch'));
    await press(page, 'Get it free');
    await press(page, 'Place the order');
    await see(page, 'Thank you');
    await press(page, 'Back');
    await button(page, 'Bag, 1 item').waitFor();
    // The line breaks in the middle of the file.
    stage.rule({ method: 'GET', path: '*/content', lose: true, times: 1 });
    const [file] = await Promise.all([page.waitForEvent('download'), press(page, 'Download')]);
    assert.equal(file.suggestedFilename(), 'Stretch card.pdf');
    // latin1 turns each byte into one character, so a binary file can be matched, and the s flag
    // lets the dot cross line ends. The marks at the start and the end show that the file is
    // whole.
    assert.match(await readFile(await file.path(), 'latin1'), /^%PDF.*%%EOF\s*$/s);
    // 206 is the HTTP status for part of a file: the download went on from where it broke instead
    // of starting over.
    assert(stage.platform.service.log.some(({ status }) => status === 206));
  },
};
