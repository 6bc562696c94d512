/*
 * Drives orders for made-to-order pieces in a browser, from the member's form through the payment
 * window to the maker's page, and compares the pages with the stored requests and the ledger.
 * `sidesOf` gives a journey its readers of the store; some journeys also write to the store or
 * call the service to set up a state or an event from elsewhere. The payment opens in a window of
 * its own, which `leave` ends with either Pay or Close, so the same steps lead to a paid order or
 * to one that waits. Pages show rupees, the store holds paise.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { heldPaiseOf, ledgerOf } from '@/service/money/ledger';
import { refundOrders } from '@/service/money/refundOrder';
import { notificationsOf } from '@/service/people/notifications';
import { requestsOf } from '@/service/work/storedRequests';
import { workOrdersOf } from '@/service/work/workSales';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, pickFiles, press, pressText, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import { phonePhoto } from './frame/phonePhoto';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const store = `/community/${riverside}/made-to-order`;

/**
 * Each entry is a function, so a journey reads the store anew with every call and can compare
 * before and after. `paid` keeps only orders with a `paidAt`, while `held` covers the whole ledger
 * and `bell` all of Meera's notifications, not those of one request; hence the journeys look at
 * differences.
 */
function sidesOf(stage: Stage) {
  const { world } = stage.platform.service;
  const community = communityBy(world, riverside);
  return {
    requests: () => requestsOf(community),
    paid: (request: ReturnType<typeof requestsOf>[number]) =>
      workOrdersOf(world, request).filter(({ paidAt }) => paidAt),
    held: () => heldPaiseOf(ledgerOf(world)),
    bell: () => notificationsOf(world).get(personId('meera'))!.length,
  };
}

const brief = (page: Page, text: string) => field(page, 'What should it be like?').fill(text);

export const journeys: Journeys = {
  'made to order: ordered once and paid once, on a bad line': async (stage) => {
    const { requests, paid, held, bell } = sidesOf(stage);
    // Taken before the page opens: the demo community already has requests, so only the growth
    // tells what this order added.
    const before = { requests: requests().length, held: held(), bell: bell() };
    const member = await stage.openApp({ as: 'member', path: store });
    await press(member, 'Order: A training plan made for you');
    await member.getByRole('radio', { name: /16 weeks/ }).click();
    await brief(member, 'Nashik half marathon, in April.');
    const photo = await phonePhoto(member);
    await pickFiles(button(member, 'Add a photo'), photo);
    await button(member, `Remove ${photo.name}`).waitFor();
    await stage.quiet();

    // Loses the answer of the next order call, and of that one alone. The member sees an alert and
    // presses again; the count of requests below must still grow by one.
    stage.rule({ method: 'POST', path: '*/order', lose: true, times: 1 });
    await press(member, 'Pay ₹1,599');
    await member.getByRole('alert').filter({ visible: true }).first().waitFor();
    stage.troubles.length = 0;
    await press(member, 'Pay ₹1,599');
    await member.waitForURL(/\/work\/[^/]+$/);
    // The same words stand on three buttons in turn: the form's, the one on the order's own page,
    // and the one in the dialog, which opens the payment. Waiting for the address before this
    // press keeps it from hitting the form again.
    await press(member, 'Pay ₹1,599');
    await see(member, 'You pay now');
    // The wait for the popup has to be in place before the press, or a window that opens at once
    // would be missed.
    const [payment] = await Promise.all([
      member.waitForEvent('popup'),
      press(member.getByRole('dialog'), 'Pay ₹1,599'),
    ]);
    await leave(payment, 'Pay');
    await see(member, /Your money is kept safe/);

    assert.equal(requests().length, before.requests + 1);
    // As it was taken: it may be what is printed.
    assert.deepEqual(
      requests()
        .at(-1)!
        .events[0]!.files.map(({ sizeBytes }) => sizeBytes),
      [photo.buffer.length],
    );
    assert.deepEqual(
      paid(requests().at(-1)!).map(({ totalPaise }) => totalPaise),
      [159_900],
    );
    // 95 percent of the price: 159_900 × 0.95 = 151_905 paise. The other 7_995 are not counted as
    // held.
    assert.equal(held() - before.held, 151_905);
    assert.equal(bell(), before.bell + 1);

    // All is paid: the member sees the work while changes are still free.
    const creator = await stage.openApp({ as: 'creator', path: new URL(member.url()).pathname });
    await press(creator, 'Start the work');
    await press(creator, 'Deliver the files');
    await pickFiles(button(creator, 'Add a photo'), 'service/assets/scenes/route-map.webp');
    await press(creator, 'Deliver 1 file');
    // The member's page has stayed open since the payment and is not reloaded, so the delivery has
    // to reach it on its own.
    await button(member, 'Download: route-map.webp').waitFor();
    await button(member, 'Ask for changes').waitFor();
  },

  'made to order: a parcel goes nowhere without its address': async (stage) => {
    const { requests } = sidesOf(stage);
    const before = requests().length;
    const member = await stage.openApp({ as: 'member', path: store });
    await pressText(member, 'Your name on a steel bottle');
    await press(member, 'Order · ₹749');
    await brief(member, '“Arjun, 58:40”');
    await field(member, 'Full name').fill('Arjun Nair');
    await field(member, 'House and street').fill('14, Godavari Kinare');
    await field(member, 'City').fill('Nashik');
    await field(member, 'State').fill('Maharashtra');
    await field(member, 'PIN code').fill('422');
    await press(member, 'Pay ₹749');
    await see(member, /Fill in the address/);
    // Three digits are no PIN code here: the form stops before a request is stored, and the next
    // press goes on with the other fields as they were.
    assert.equal(requests().length, before);

    await field(member, 'PIN code').fill('422005');
    await leave(await openPayment(member, 'Pay ₹749'), 'Pay');
    await see(member, /Your money is kept safe/);
    const request = requests().at(-1)!;
    // The strict deepEqual also fails on an additional field, so the stored address is just these
    // five.
    assert.deepEqual(request.shippingAddress, {
      name: 'Arjun Nair',
      line1: '14, Godavari Kinare',
      city: 'Nashik',
      state: 'Maharashtra',
      pincode: '422005',
    });
    assert.equal(await button(member, 'Pay ₹749').count(), 0);
  },

  'made to order: called off by mistake, it is ordered again with the same words and choice': async (
    stage,
  ) => {
    const member = await stage.openApp({ as: 'member', path: store });
    await press(member, 'Order: A training plan made for you');
    await member.getByRole('radio', { name: /16 weeks/ }).click();
    await brief(member, 'Nashik half marathon, in April.');
    await leave(await openPayment(member, 'Pay ₹1,599'), 'Close');
    await see(member, 'Not paid yet');
    await press(member, 'More');
    await press(member, 'Call this off');
    await press(member.getByRole('dialog'), 'Call this off');
    await see(member, 'Nothing was paid.');

    await press(member, 'More');
    await press(member, 'Order again');
    // The price proves the choice: with no length picked the plan costs ₹999 in a journey below,
    // with 16 weeks ₹1,599. Had only the words come back, this amount would not be here.
    await see(member, '₹1,599');
    assert.equal(
      await field(member, 'What should it be like?').inputValue(),
      'Nashik half marathon, in April.',
    );
  },

  'made to order: an order that is not paid names its price alone, and its address can be mended': async (
    stage,
  ) => {
    const { requests } = sidesOf(stage);
    const member = await stage.openApp({ as: 'member', path: store });
    await pressText(member, 'Your name on a steel bottle');
    await press(member, 'Order · ₹749');
    await brief(member, '“Arjun, 58:40”');
    await press(member, /^Needed by/);
    await press(member.getByRole('dialog'), 'Done');
    await field(member, 'Full name').fill('Arjun Nair');
    await field(member, 'House and street').fill('41, Wrong Street');
    await field(member, 'City').fill('Nashik');
    await field(member, 'State').fill('Maharashtra');
    await field(member, 'PIN code').fill('422005');
    await leave(await openPayment(member, 'Pay ₹749'), 'Close');

    await see(member, 'Not paid yet');
    // Its days begin with the payment: whoever pays later than planned reads when it is ready, also from their orders.
    await see(member, 'Ready by');
    const later = await stage.openApp({ as: 'member', path: '/orders' });
    const row = later.getByRole('link', { name: /Your name on a steel bottle/ });
    // Clicks near the row's top left corner; Playwright would otherwise take its middle.
    await row.click({ position: { x: 20, y: 20 } });
    await see(later, 'Ready by');
    assert.equal(await button(member, 'Ask for another price').count(), 0);
    await press(member, 'Pay ₹749');
    await press(member, 'Change the address');
    await field(member, 'House and street').fill('14, Godavari Kinare');
    await press(member, 'Save address');
    await see(member, 'You pay now');
    // Today was picked: whoever pays reads that it comes later.
    await member
      .getByRole('dialog')
      .getByText(/^It is ready by/)
      .waitFor();
    await see(member, /14, Godavari Kinare/);
    assert.equal(requests().at(-1)!.shippingAddress?.line1, '14, Godavari Kinare');
    const [payment] = await Promise.all([
      member.waitForEvent('popup'),
      press(member.getByRole('dialog'), 'Pay ₹749'),
    ]);
    await leave(payment, 'Pay');
    await see(member, /Your money is kept safe/);

    // What is not made yet can be put right, where its maker reads it.
    await press(member, 'More');
    await member.getByText('Correct what I wrote').click();
    await field(member, 'What is right?').fill('58:04, not 58:40');
    await press(member, 'Send');
    const maker = await stage.openApp({
      as: 'creator',
      path: `/community/${riverside}/work/${requests().at(-1)!.id}`,
    });
    await see(maker, '58:04, not 58:40');
  },

  'made to order: whoever has not paid yet reads when a maker who is away is back': async (stage) => {
    const member = await stage.openApp({ as: 'member', path: store });
    await press(member, 'Order: A training plan made for you');
    await brief(member, 'Nashik half marathon, in April.');
    await leave(await openPayment(member, 'Pay ₹999'), 'Close');
    await see(member, 'Not paid yet');

    const creator = await stage.openApp({ as: 'creator', path: `/community/${riverside}/work/settings` });
    await press(creator, /^Back on/);
    await press(creator.getByRole('dialog'), 'Done');
    await press(creator, 'Save');
    await see(creator, /^Back on /);

    // The page was loaded before Meera set her return, so it is loaded again; pressing Pay must
    // then end in a message and no dialog.
    await member.reload();
    await see(member, /^Meera is away, and back on /);
    await press(member, 'Pay ₹999');
    await see(member, /^Meera takes no orders right now · Back on /);
    // `count` doesn't wait, so it comes after the message that answers the press.
    assert.equal(await member.getByRole('dialog').count(), 0);
  },

  'made to order: what is paid back while somebody pays the rest asks for nothing more': async (stage) => {
    const { world } = stage.platform.service;
    const { requests, paid } = sidesOf(stage);
    const request = requests().find(({ id }) => id === demoId('work request riverside arjun delivered'))!;
    const member = await stage.openApp({ as: 'member', path: `/community/${riverside}/work/${request.id}` });
    await press(member, 'Accept');
    await see(member, 'You pay now');
    // Called on the service directly while the member's dialog is open, so the refund comes from
    // outside that page. `paid` hands over the orders already paid; the rest, which the dialog
    // asks for, is not among them.
    refundOrders(world, paid(request), { reason: 'Called off', by: personBy(world, personId('meera')) });
    await see(member, 'Called off');
    // Waits for the dialog to go, as the refund may reach the page a moment later; a count taken
    // right here could be too early.
    await member.getByText('You pay now').waitFor({ state: 'hidden' });
  },

  'made to order: begun work ends as both agree': async (stage) => {
    const { requests } = sidesOf(stage);
    const request = requests().find(({ id }) => id === demoId('work request riverside arjun delivered'))!;
    // Turns the delivered demo request back into begun work. Status, date and delivery have to
    // change together, or the request would contradict itself.
    Object.assign(request, { status: 'in_progress', deliveredAt: null, latestDelivery: null });
    const path = `/community/${riverside}/work/${request.id}`;
    const [maker, member] = [
      await stage.openApp({ as: 'creator', path }),
      await stage.openApp({ as: 'member', path }),
    ];
    await press(maker, 'More');
    await press(maker, 'Call it off');
    await press(maker, 'Pay back a part');
    await press(maker, /^Refund Ten weeks to a 10K/);
    await field(maker, 'Why?').fill('Called off');
    await field(maker, 'Amount').fill('250');
    await press(maker, 'Refund ₹250');
    await see(maker, '₹250 refunded');

    // The member's page was opened before the refund and follows it without a reload. With ₹250
    // returned, it offers to leave ₹500 with Meera.
    await see(member, /Have you both agreed to stop here/);
    await press(member, 'More');
    await press(member, 'End it: Meera keeps ₹500');
    await see(member, /The other ₹500 goes to Meera/);
    await press(member.getByRole('dialog'), 'End it: Meera keeps ₹500');
    await see(member, 'It is settled');
    // `goto` gets the full address, while `openApp` takes the path alone.
    await maker.goto(`${stage.web}${path}`);
    await see(maker, 'It is settled');
  },
};
