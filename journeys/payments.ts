import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { demoProductId } from '@/service/market/demoProductList';
import { settleOrder } from '@/service/money/settleOrder';
import { ordersOf } from '@/service/money/storedOrders';
import { personId } from '@/service/world/people';

import { button, field, press, see } from './frame/acts';
import { leave, openPayment } from './frame/payActs';
import type { Journeys, Stage } from './frame/Stage';

const riverside = `/community/${demoId('community riverside')}`;
const ticket = (key: string) =>
  `${riverside}/events/tickets/${demoId(`ticket ${demoId(`event riverside ${key}`)} arjun`)}`;

interface Sale {
  path: string;
  open?: (page: Page) => Promise<unknown>;
  /** What comes before the pay button, also after the page was loaded anew. */
  prepare?: (page: Page) => Promise<unknown>;
  /** Typed before the payment, and gone from the page that was loaded anew. */
  firm?: string;
  pay: string;
  /** What the payment window says that is paid. */
  names?: string;
  /** The pay button while it is not known whether the money comes; else the page has a note. */
  checking?: string;
  done: string | RegExp;
}

const CHECKING = 'Checking your payment…';

const SALES: Record<string, Sale> = {
  credits: {
    path: `/buy/${demoId('product credits 100')}?credits=1`,
    pay: 'Pay ₹100',
    done: 'You now have 240 credits.',
  },
  'a plan': {
    path: `/buy/${demoId('product riverside squad')}`,
    pay: 'Join for ₹499',
    done: 'Open the group',
  },
  'a course': {
    path: `/buy/${demoId('course chalk algebra')}`,
    pay: 'Pay ₹799',
    done: 'Start the course',
  },
  'a gifted plan': {
    path: `${riverside}/market/gift`,
    prepare: (page) => page.getByRole('textbox', { name: /^Phone number/ }).fill('98100 00006'),
    pay: 'Give it for ₹499',
    done: 'Your gift is paid',
  },
  'a part of a ticket': {
    path: ticket('coast'),
    pay: 'Pay ₹2,500',
    names: 'Konkan beach runs · Part 2 of 3',
    checking: CHECKING,
    done: 'Pay ₹2,500',
  },
  'a ticket': { path: ticket('vineyard'), pay: 'Pay ₹399', checking: CHECKING, done: 'Booked' },
  'a bag': {
    path: `${riverside}/market/products/${demoProductId('riverside', 'cap')}`,
    open: (page) => press(page, 'Buy for ₹349'),
    prepare: (page) => press(page, 'Continue'),
    firm: 'Patel Traders',
    pay: 'Pay ₹398',
    done: 'Thank you',
  },
};

const paidSince = ({ platform: { service } }: Stage) =>
  ordersOf(service.world).filter(
    ({ buyerId, paidAt }) =>
      buyerId === personId('arjun') && Date.parse(paidAt ?? '') > service.world.startedAt,
  );

async function playSale(stage: Stage, { path, open, prepare, firm, pay, names, checking, done }: Sale) {
  const page = await stage.openApp({ as: 'member', path });
  await open?.(page);
  await prepare?.(page);
  if (firm) {
    await page.getByRole('switch', { name: 'GST invoice' }).click();
    await field(page, 'GSTIN').fill('27AAPFU0939F1ZV');
    await field(page, 'Name of the business').fill(firm);
  }
  const payment = await openPayment(page, pay);
  if (names) await see(payment, names);
  await page.reload();
  await prepare?.(page);
  await see(page, checking ?? 'We are checking your payment');
  await press(page, checking ?? pay);
  await see(page, 'Pay a second time?');
  await press(page, 'Cancel');
  assert.equal(paidSince(stage).length, 0);
  await button(payment, 'Pay').click({ noWaitAfter: true });
  await see(page, done);
  assert.deepEqual(
    paidSince(stage).map(({ invoiceBuyer }) => invoiceBuyer?.company),
    [firm],
  );
}

export const journeys: Journeys = {
  ...Object.fromEntries(
    Object.entries(SALES).map(([name, sale]) => [
      `payments: ${name} is paid once, though the page was loaded anew behind the payment`,
      (stage: Stage) => playSale(stage, sale),
    ]),
  ),

  'payments: a second friend gets a gift, too, while the bank is slow with the first one': async (stage) => {
    const { path, pay, done } = SALES['a gifted plan']!;
    const page = await stage.openApp({ as: 'member', path });
    const to = (phone: string) => page.getByRole('textbox', { name: /^Phone number/ }).fill(phone);
    await to('98100 00006');
    await openPayment(page, pay);
    const { world } = stage.platform.service;
    const first = ordersOf(world).find(({ createdAt }) => Date.parse(createdAt) > world.startedAt)!;
    await page.reload();
    await see(page, 'We are checking your payment');
    await to('98100 44021');
    const second = await openPayment(page, pay);
    settleOrder(world, first.id);
    await leave(second, 'Pay');
    await see(page, done);
    await see(page, /98100 44021/);
    assert.equal(paidSince(stage).length, 2);
  },

  'payments: who leaves the page and loses the answer finds the payment again': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/credits' });
    const open = async () => {
      await page.getByRole('radio', { name: /^100 credits/ }).click();
      await press(page, 'Get 100 credits for ₹100');
    };
    await open();
    const payment = await openPayment(page, 'Pay ₹100');
    await press(page, 'Back');
    await open();
    await see(page, 'We are checking your payment');
    stage.rule({ method: 'GET', path: '/v1/orders/*', drop: true });
    await leave(payment, 'Pay');
    await press(page, 'Pay ₹100');
    await see(page, 'Pay a second time?');
    stage.clearRules();
    await press(page, 'I did not pay, go on');
    await see(page, 'You now have 240 credits.');
    assert.equal(paidSince(stage).length, 1);
    stage.troubles.splice(0);
  },
};
