import { listText } from './listText';
import { byTime, fitsTime } from './recipeTimes';

test('the quickest recipe comes first, one without a time last', () => {
  const recipes = [
    { id: 'a', minutes: null },
    { id: 'b', minutes: 20 },
    { id: 'c', minutes: 0 },
    { id: 'd', minutes: 20 },
    { id: 'e', minutes: null },
  ];
  expect(
    byTime(recipes)
      .map(({ id }) => id)
      .join(''),
  ).toBe('cbdae');
  expect([null, 14, 15].map((minutes) => fitsTime('u15', minutes))).toEqual([false, true, false]);
});

test('what is ticked is not sent to the shop', () => {
  const items = [
    { name: 'Milk', qty: '250 ml', checked: false },
    { name: 'Tea', qty: null, checked: false },
    { name: 'Salt', qty: null, checked: true },
  ];
  expect(listText(items)).toBe('Milk – 250 ml\nTea');
});
