/*
 * Checks the pure rules of the form without a service: reading dispatch days, building the body
 * and finding problems.
 */
import { parseDispatch } from './dispatchDays';
import { fieldsOf, problemsOf, saveBodyOf } from './productFields';

const form = { ...fieldsOf(null), name: 'Cap', price: '349', imageKeys: [] };

// Digits of other scripts count too; 91 is past the limit of 90.
test.each([
  ['3 TO 5', { min: 3, max: 5 }],
  ['3 – 5', { min: 3, max: 5 }],
  ['0', { min: 0, max: 0 }],
  ['२–१०', { min: 2, max: 10 }],
  [' ', null],
  ['5-3', undefined],
  ['91', undefined],
  ['soon', undefined],
])('dispatch days "%s"', (text, days) => expect(parseDispatch(text)).toEqual(days));

test('a digital product sends nothing of a parcel', () => {
  // Stock and wrap stay typed after a switch to digital, yet must not be sent.
  const body = saveBodyOf(
    { ...form, kind: 'digital', stock: '4', wrapOn: true, wrapLabel: 'Cloth' },
    null,
    'active',
  );
  expect(body).toMatchObject({ shipping: null, stock: null });
  expect(body).not.toHaveProperty('giftWrap');
});

// A typed 0 is a choice; '' and '.' are not.
test.each([
  [{ price: '' }, { price: 'price' }],
  [{ price: '.' }, { price: 'amount' }],
  [{ fee: '1.234' }, { fee: 'amount' }],
  [{ mrp: '300' }, { mrp: 'mrp' }],
  [{ price: '0' }, {}],
])('nothing becomes free by mistake: %j', (typed, problems) => {
  expect(problemsOf({ ...form, ...typed }, 'active')).toEqual(problems);
});
