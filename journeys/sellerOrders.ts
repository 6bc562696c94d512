/*
 * Plays the handling of orders from both ends: packing, shipping, returns and corrections, often
 * with a seller's page and a buyer's page open on the same stage. A press on one page goes through
 * the service and must reach the other page, where see waits for it, or the stored order, which is
 * read through orderBy. Some journeys write to stored orders directly, to prepare a case or to
 * play a colleague who acts meanwhile. Rules make one chosen request fail, and the troubles this
 * causes are emptied before the journey goes on.
 */
import assert from 'node:assert/strict';

import type { IntakeField } from '@/contract/intake';
import { demoId } from '@/service/frame/ids';
import { formsOf } from '@/service/intake/storedForms';
import { orderBy } from '@/service/money/storedOrders';
import { productsOf } from '@/service/market/storedProducts';
import { communityBy } from '@/service/world/access';

import { button, field, isTyped, press, pressText, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const market = `/community/${demoId('community riverside')}/market`;
/**
 * The key names a demo order by the state it starts in, such as 'paid' or 'return asked'.
 */
const idOf = (key: string) => demoId(`order riverside ${key}`);

export const journeys: Journeys = {
  'seller: an order is packed at the second try and shipped, and its buyer sees the courier': async (
    stage,
  ) => {
    // The buyer's page is opened first and never reloaded in this journey, so the courier, the new
    // number and the undoing must reach it while it stays open.
    const buyer = await stage.openApp({ as: 'member', path: `${market}/orders/${idOf('paid')}` });
    await see(buyer, 'Packed by Meera');
    const page = await stage.openApp({ as: 'creator', path: market });
    await pressText(page, 'Parcels and returns');
    await pressText(page, / · paid /);

    const body = { code: 'server.error', message: 'The shop is busy' };
    stage.rule({ method: 'POST', path: '*/status', status: 500, body, times: 1 });
    await button(page, 'Mark as packed').click();
    await see(page, body.message);
    // The failed request must leave the order as it was, or the second try would start from the
    // wrong state.
    assert.equal(orderBy(stage.platform.service.world, idOf('paid')).status, 'paid');
    stage.troubles.splice(0);

    // Nobody is asked to try again what has arrived: the button ships the parcel by then.
    stage.rule({ method: 'POST', path: '*/status', lose: true, times: 1 });
    await button(page, 'Mark as packed').click();
    // The courier field belongs to the step after packing. That it can be filled shows that the
    // page moved on although the answer to the press was lost.
    await field(page, 'Courier').fill('India Post');
    // An error message could still appear late, and count() does not wait for one, so the stage
    // has to come to rest first.
    await stage.quiet();
    assert.equal(await page.getByText(/^Couldn’t reach zelmora/).count(), 0);
    stage.troubles.splice(0);
    await field(page, 'Tracking number').fill(' EN12 ');
    // Drops the packing requests from the record. From here on the list shows that shipping goes
    // out as one PUT with the tracking, its number trimmed from ' EN12 ' to 'EN12', and that no
    // status is posted.
    stage.forgetCalls();
    await button(page, 'Mark as shipped').click();
    await see(buyer, /India Post.*EN12/);
    assert.deepEqual(
      stage.calls('PUT', /\/tracking$/).map((call) => call.body),
      [{ courier: 'India Post', number: 'EN12' }],
    );
    // The same button again, a moment later.
    await button(page, 'Mark as delivered').click();
    // Marking as delivered asks first, because it starts the time for returns. After Cancel no
    // status request may have been sent.
    await see(page, /the 7 days for a return begin/);
    await button(page, 'Cancel').click();
    assert.equal(stage.calls('POST', /\/status$/).length, 0);

    await button(page, 'Change the tracking').click();
    await field(page, 'Tracking number').fill('EN13');
    await button(page, 'Save the tracking').click();
    await see(buyer, /EN13/);

    // It was another parcel.
    await button(page, 'Undo').click();
    await see(page, 'Not shipped yet?');
    // The question has an Undo of its own beside the one that opened it, and last() picks the one
    // that confirms.
    await button(page, 'Undo').last().click();
    await buyer.getByText(/EN13/).waitFor({ state: 'detached' });
    // Undoing also clears the number that was typed, so the next parcel cannot go out with the
    // tracking of this one.
    assert.equal(await field(page, 'Tracking number').inputValue(), '');
    await button(page, 'Mark as shipped').waitFor();
  },

  'seller: the wide pane sends the note and the tracking with the move': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: '/gallery?section=SellerPanes&tab=orders' });
    await page.setViewportSize({ width: 1280, height: 1200 });
    await pressText(page, 'Club cap × 1');
    const note = field(page, 'A note for the buyer (optional)');
    // A note of nothing but spaces counts as no note: the packing request below carries a status
    // and no note field.
    await note.fill('  ');
    const body = { code: 'server.error', message: 'The shop is busy' };
    stage.rule({ method: 'POST', path: '*/status', status: 500, body, times: 1 });
    await button(page, 'Mark as packed').click();
    await see(page, body.message);
    stage.troubles.splice(0);

    // Forgets the attempt that failed, so the list compared at the end holds just the packing and
    // the shipping. It also shows that the press without a courier sent nothing, as that would be
    // a third entry.
    stage.forgetCalls();
    await button(page, 'Mark as packed').click();
    await field(page, 'Tracking number').fill('EN12');
    // Without its courier the number would not be sent.
    await button(page, 'Mark as shipped').click();
    await see(page, 'Fill in the courier and the tracking number');
    await field(page, 'Courier').fill('India Post');
    await note.fill(' On its way ');
    await button(page, 'Mark as shipped').click();
    await see(page, 'India Post · EN12');
    assert.deepEqual(
      stage.calls('POST', /\/status$/).map((call) => call.body),
      [
        { status: 'packed' },
        { status: 'shipped', note: 'On its way', tracking: { courier: 'India Post', number: 'EN12' } },
      ],
    );
    await page.getByText(body.message).first().waitFor({ state: 'detached' });
  },

  'seller: a part refund waits for the parcel': async (stage) => {
    // A function and not a constant, so each check looks the order up again and sees its present
    // state.
    const order = () => orderBy(stage.platform.service.world, idOf('return asked'));
    // The discount and the total change together to keep the sums of the order in step; 4,000
    // paise is the ₹40 that the page must show.
    order().discountPaise = 4000;
    order().totalPaise -= 4000;
    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/orders?tab=returns` });
    await pressText(page, /too tight/);
    await see(page, '−₹40');
    await pressText(page, 'You choose the amount');
    await field(page, 'Amount to refund').fill('9999');
    await button(page, 'Approve part refund').click();
    await see(page, /^Enter an amount above/);
    // The amount is far too high and must be stopped in the form, before a decision is sent.
    assert.equal(stage.calls('POST', /\/decision$/).length, 0);

    await field(page, 'Amount to refund').fill('100.50');
    // A colleague gives a part back by hand meanwhile.
    order().refundedPaise = 5_000;
    // The page still reckons with the order as it was before the ₹50 went back, so the first press
    // is refused with a message. The second, made after reading it, goes through with the same
    // amount.
    await button(page, 'Refund ₹100.50 once it is back').click();
    await see(page, /^Money has gone back for this order meanwhile/);
    await button(page, 'Refund ₹100.50 once it is back').click();
    await see(page, 'The parcel comes back');
    // Approving moves no money. Only the colleague's 5,000 paise are booked until the parcel is
    // reported back.
    assert.equal(order().refundedPaise, 5_000);

    await button(page, 'It is back: refund ₹100.50').click();
    await button(page, 'Refund').click();
    await see(page, '₹150.50 refunded');
    // The two refunds add up: 5,000 paise by hand and 10,050 for the return make 15,050, shown as
    // ₹150.50.
    assert.deepEqual([order().status, order().refundedPaise], ['returned', 15_050]);
  },

  'seller: another thing came back than was sent': async (stage) => {
    const order = () => orderBy(stage.platform.service.world, idOf('return approved'));
    const page = await stage.openApp({
      as: 'creator',
      path: `${market}/manage/orders/${idOf('return approved')}`,
    });
    await button(page, 'Something else came back').click();
    // Pressed with nothing written, to see that a reason is demanded; the buyer reads that text at
    // the end of the journey.
    await button(page, 'Decline the return').click();
    await see(page, 'Write what came back');
    await field(page, 'What came back').fill('An old shirt of another make');
    stage.rule({ method: 'POST', path: '*/return/decision', status: 500, times: 1 });
    await button(page, 'Decline the return').click();
    await see(page, 'Try again in a moment');
    stage.troubles.splice(0);
    // The text typed before the failed request is not entered again, so the form must have kept
    // it.
    await button(page, 'Decline the return').click();
    await see(page, 'Declined');
    // A declined return puts the order back to 'delivered' and pays nothing.
    assert.deepEqual([order().status, order().refundedPaise], ['delivered', 0]);

    const buyer = await stage.openApp({
      as: 'member',
      path: `${market}/orders/${idOf('return approved')}`,
    });
    await see(buyer, 'An old shirt of another make');
    await see(buyer, /^Something else came back to Meera/);
  },

  'seller: whoever packs reads the name to print, as it is now, and that a part was paid back': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const order = orderBy(world, idOf('paid'));
    order.refundedPaise = 10_000;
    // The same list serves the form and the answer given to it. The key 'name' links the question
    // to its value under values.
    const fields: IntakeField[] = [
      { key: 'name', type: 'text', label: 'Which name do we print?', required: true },
    ];
    const answer = {
      personId: order.buyerId,
      opened: false,
      updatedAt: order.createdAt,
      forItem: null,
      orderId: order.id,
    };
    // The form reaches this order by two ties: ownerId is the product of its first item, and the
    // answer carries the order's id. Both must be in place before a page is opened.
    formsOf(communityBy(world, order.communityId!)).push({
      id: 'print',
      ownerType: 'product',
      ownerId: order.items[0]!.productId,
      title: 'Your cap',
      when: 'after_pay',
      fields,
      answers: [{ ...answer, id: 'printed', fields, values: { name: 'ARJUN 42' } }],
    });
    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/orders/${order.id}` });
    await see(page, 'ARJUN 42');
    await see(page, '₹100 refunded');

    const buyer = await stage.openApp({ as: 'member', path: `${market}/orders/${order.id}` });
    await button(buyer, 'Change your answers').click();
    await isTyped(buyer, 'ARJUN 42');
    await field(buyer, 'Which name do we print?').fill('ARJUN 24');
    await button(buyer, 'Send answers').click();
    // The seller's page was opened before the buyer changed the answer, so it has to pick up the
    // new name without being loaded again.
    await see(page, 'ARJUN 24');
  },

  'seller: whoever packs reads the size and the card as their buyer has corrected them': async (stage) => {
    const { world } = stage.platform.service;
    const order = orderBy(world, idOf('paid'));
    // The size is exchanged between two variants of one product, so the item is moved onto a
    // product that has several.
    const product = productsOf(communityBy(world, order.communityId!)).find(
      ({ variants }) => variants.length > 2,
    )!;
    const [now, other] = product.variants;
    // The other size needs stock to be on offer, and an equal price keeps the exchange free of any
    // difference to pay.
    Object.assign(other!, { stock: 4, pricePaise: now!.pricePaise });
    const [item] = order.items;
    Object.assign(item!, { productId: product.id, ref: now!.id, variantLabel: now!.label });
    // One for each child.
    order.items.push({ ...item!, id: 'second', ref: other!.id, variantLabel: other!.label });
    order.parcel!.parcelGift = { note: 'For Tanvi', hidePrice: false };

    const buyer = await stage.openApp({ as: 'member', path: `${market}/orders/${order.id}` });
    // Two lines of the order share a name, so the label with the present size is what singles out
    // the first one.
    const change = button(buyer, `Change size: ${item!.name} · ${now!.label}`);
    await change.scrollIntoViewIfNeeded();
    await change.click();
    await buyer.getByRole('radio', { name: other!.label }).first().click();
    await press(buyer, 'Save');
    await press(buyer, 'Change the note');
    await field(buyer, 'Note in the parcel').fill('For Tanvee');
    await press(buyer, 'Save');

    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/orders/${order.id}` });
    await see(page, /For Tanvee/);
    // item is the line inside the stored order and not a copy, so the exchange is visible here.
    // Both lines now have the same size.
    assert.equal(item!.variantLabel, other!.label);
  },

  'seller: whoever packs reads the address as its buyer has put it right, before the parcel goes': async (
    stage,
  ) => {
    const order = orderBy(stage.platform.service.world, idOf('paid'));
    const page = await stage.openApp({ as: 'creator', path: `${market}/manage/orders/${order.id}` });
    // The seller's page must have loaded the old address before the buyer changes it, or there
    // would be no outdated view to catch.
    await button(page, 'Mark as packed').waitFor();

    const buyer = await stage.openApp({ as: 'member', path: `${market}/orders/${order.id}` });
    await button(buyer, 'Change the address').click();
    await field(buyer, 'House and street').fill('22, Panchavati');
    // Two quick presses must still end in the message that the address was changed.
    await button(buyer, 'Save address').dblclick();
    await see(buyer, 'Address changed');

    // The page is up to date, but the label may be older.
    await see(page, /22, Panchavati/);
    // The first press after a change by the buyer is held back with a message, and the order stays
    // 'paid'. The same button pressed again further down does pack it.
    await button(page, 'Mark as packed').click();
    await see(page, /^Arjun Patel has changed this order/);
    assert.equal(order.status, 'paid');

    // Whoever is too late reads so, and keeps what they typed.
    await button(buyer, 'Change the address').click();
    await field(buyer, 'House and street').fill('23, Panchavati');
    // Packing happens while the buyer's form is open and filled in, so their save comes too late.
    // The stored address keeps number 22, while the form keeps the 23 they typed.
    await button(page, 'Mark as packed').click();
    await button(page, 'Mark as shipped').waitFor();
    await press(buyer, 'Save address');
    await see(buyer, 'This order has moved on. Look at it again');
    await isTyped(buyer, '23, Panchavati');
    assert.equal(order.parcel!.shippingAddress!.line1, '22, Panchavati');
    stage.troubles.splice(0);
  },

  'seller: who may not run the shop is told so, and still buys there': async (stage) => {
    const page = await stage.openApp({ as: 'moderator', path: market });
    await see(page, 'Your role doesn’t include this');
    await button(page, 'See the shop').click();
    await pressText(page, 'Head torch');
    await button(page, 'Add to bag').first().waitFor();
    // Counted over the whole visit: neither the refused page nor the shop after it may have asked
    // for the seller's data.
    assert.equal(stage.calls('GET', /\/manage\//).length, 0);
  },
};
