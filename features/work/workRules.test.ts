/*
 * Pins the money and wording rules of the work helpers with small inputs whose results can be
 * worked out by hand. Each test gives several inputs at once and compares the whole list of
 * results, so a failure shows which case has moved.
 */
import { dayLabel } from './workDays';
import { fileExt, fileSize } from './workFiles';
import { firstPicks, fromPaiseOf, halfDeposit, priceWithPicks, quoteSplit, standingPicks } from './workMoney';

test('a deposit is whole rupees, and the fee is rounded payment by payment', () => {
  expect([99_900, 150_050, 50].map(halfDeposit)).toEqual([50_000, 75_000, 0]);
  // Paid as 503 and 502, the fees come to 100 in all, and 905 is left. Paid at once, the fee is
  // 101, and 904 is left; a deposit of 0 counts like none.
  expect([503, 0, null].map((deposit) => quoteSplit(1005, deposit, 1000).netPaise)).toEqual([905, 904, 904]);
});

test('choices add to a price; a pick that names none is ignored', () => {
  const choices = [100, 700].map((addPaise) => ({ id: `c${addPaise}`, label: '', hint: null, addPaise }));
  const options = [
    { id: 'a', name: '', choices },
    { id: 'b', name: '', choices },
    { id: 'none', name: '', choices: [] },
  ];
  expect(firstPicks(options)).toEqual({ a: 'c100', b: 'c100' });
  expect(priceWithPicks({ pricePaise: 1000, options }, { a: 'c700', b: 'gone' })).toBe(1700);
  const picks = { a: 'c700', b: 'gone', old: 'c100' };
  // With a fixed price, the lost pick of `b` falls back to its first choice; with a price that
  // starts "from", it is dropped. `old` names no option and goes in both.
  expect(standingPicks({ priceMode: 'fixed', options }, picks)).toEqual({ a: 'c700', b: 'c100' });
  expect(standingPicks({ priceMode: 'from', options }, picks)).toEqual({ a: 'c700' });
  expect([0, null].map((stylesFromPaise) => fromPaiseOf({ stylesFromPaise, fromPaise: 5 }))).toEqual([
    null,
    5,
  ]);
});

test('files and days in words', () => {
  const sizes = [400, 999_600, 1e6, 12_400_000, 1e9].map((bytes) => fileSize(bytes)?.replace('\u00A0', ' '));
  expect(sizes).toEqual(['1 KB', '1000 KB', '1 MB', '12 MB', '1.0 GB']);
  expect(['a.tar.gz', 'a.heics', null].map((name) => fileExt(name, 'image/heic'))).toEqual([
    'GZ',
    'IMG',
    'IMG',
  ]);
  expect(dayLabel('2024-09-05')).toBe('Thu 5 Sep');
});
