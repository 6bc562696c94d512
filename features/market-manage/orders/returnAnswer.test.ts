/*
 * Runs returnAnswer on one base form with a small change per case, and expects either the answer
 * to send or the name of the blocking field.
 */
import { returnAnswer, type ReturnForm, returnOptions } from './returnAnswer';

const form: ReturnForm = {
  choice: 'part',
  amount: '5.99',
  itemBack: 'wait',
  address: ' Ghat Road ',
  note: ' ',
};

test.each<[string, Partial<ReturnForm>, ReturnType<typeof returnAnswer>]>([
  [
    'the largest part',
    {},
    { approve: true, refundPaise: 599, waitForParcel: true, returnAddress: 'Ghat Road' },
  ],
  ['all that is left, which is no part', { amount: '6' }, 'amount'],
  ['an amount that cannot be read', { amount: 'five' }, 'amount'],
  ['an item asked back to nowhere', { itemBack: 'now', address: ' ' }, 'address'],
  ['a full refund of a kept item', { choice: 'full', itemBack: 'keep' }, { approve: true }],
  ['a decline after other choices', { choice: 'decline' }, { approve: false }],
])('with ₹6 left: %s', (_, change, expected) => {
  // 1000 paid and 400 refunded leave 600 paise, so a part may be at most 599: '5.99' passes and
  // '6' does not.
  expect(returnAnswer({ ...form, ...change }, returnOptions(1000, 400))).toEqual(expected);
});
