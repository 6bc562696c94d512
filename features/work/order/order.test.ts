/*
 * Covers an order from its fields to its body: what is left out, which problem is reported, what a
 * repeated order starts with, and how an example is worded. The helpers build a form and a style
 * that are complete, so each test changes only what it is about.
 */
import type { WorkStyle } from '@/contract/work';
import type { WorkRequest } from '@/contract/workRequests';
import { EMPTY_ADDRESS } from '@/kit/forms/address';
import { work } from '@/strings/en/work';

import { againPath } from '../request/requestRules';
import { picksNamed } from '../workMoney';
import { eg, orderBody, type OrderFields, orderProblem, requestBody } from './orderBody';

/**
 * The spaces around the brief and the budget of '0' are there on purpose: the first test expects
 * the one trimmed and the other left out.
 */
const fields = (own: Partial<OrderFields> = {}): OrderFields => ({
  title: '',
  brief: ' Ten weeks, please. ',
  neededBy: '',
  picks: {},
  address: EMPTY_ADDRESS,
  budgetMin: '',
  budgetMax: '0',
  ...own,
});

/**
 * A parcel at a fixed price, so the address matters; the second half of the first test turns it
 * into a file to show the opposite.
 */
const bottle: WorkStyle = {
  id: 'bottle',
  name: 'Your name on a steel bottle',
  description: null,
  priceMode: 'fixed',
  pricePaise: 74_900,
  delivery: 'parcel',
  readyDays: 7,
  revisions: 1,
  sampleAssetIds: [],
  options: [],
  active: true,
  hidden: null,
};

/**
 * Only the filled parts of an address. Spread over EMPTY_ADDRESS it has the form's shape, and the
 * body must come back to just these parts.
 */
const home = {
  name: 'Arjun Nair',
  line1: '14, Godavari Kinare',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422005',
};

test('what is empty is not sent', () => {
  expect(requestBody(fields(), [])).toEqual({ type: 'custom', brief: 'Ten weeks, please.', fileIds: [] });
  const address = { ...EMPTY_ADDRESS, ...home };
  const order = { brief: 'Ten weeks, please.', fileIds: ['f'] };
  expect(orderBody(bottle, fields({ address }), ['f'])).toEqual({ ...order, shippingAddress: home });
  // The same address is typed in, yet a file has nowhere to be shipped, so it must not appear.
  expect(orderBody({ ...bottle, delivery: 'file' }, fields({ address }), ['f'])).toEqual(order);
});

test.each([
  ['no brief', { brief: '  ' }, 'briefMissing'],
  ['a day that is over', { neededBy: '2020-01-01' }, 'dayPast'],
  ['a budget upside down', { budgetMin: '5000', budgetMax: '1000' }, 'budgetWrong'],
  ['a short PIN code', { address: { ...EMPTY_ADDRESS, ...home, pincode: '422' } }, 'addressMissing'],
] as const)('%s is said before anything is sent', (_, own, why) => {
  // The order passes first with a good address, so the reason found next can come only from the
  // one field each case spoils.
  const address = { ...EMPTY_ADDRESS, ...home };
  expect(orderProblem(bottle, fields({ address }), work.orderForm)).toBeNull();
  expect(orderProblem(bottle, fields({ address, ...own }), work.orderForm)).toBe(work.orderForm[why]);
});

test('who orders again begins with the size of the last time', () => {
  const choice = (id: string) => ({ id, label: id, hint: null, addPaise: 0 });
  const options = [
    { id: 'size', name: 'Size', choices: [choice('34'), choice('40')] },
    { id: 'sleeve', name: 'Sleeve', choices: [choice('Short')] },
  ];
  const order = { brief: 'Round neck', style: { id: 'blouse', name: 'Blouse' } };
  // The picks follow the brief after a blank line, one "name: choice" to a line, and copy must
  // return without them. 'Long' is no longer among the choices of Sleeve, so only the size is
  // picked again.
  const body = 'Round neck\n\nSize: 40\nSleeve: Long';
  const path = againPath('c1', { ...order, events: [{ body } as WorkRequest['events'][number]] });
  // The path has no host, and URL needs a base to read it.
  const { searchParams } = new URL(path, 'https://app.test');
  expect(searchParams.get('copy')).toBe('Round neck');
  expect(picksNamed(options, searchParams.get('chosen')!)).toEqual({ size: '40' });
});

// The first two texts already announce an example and stay as they are; only the third is wrapped.
test('an example says that it is one, once', () => {
  const wrap = (text: string) => `For example, ${text}`;
  expect(['E.g. a cake', 'जैसे केक', 'A cake'].map((text) => eg(text, wrap))).toEqual([
    'E.g. a cake',
    'जैसे केक',
    'For example, a cake',
  ]);
});
