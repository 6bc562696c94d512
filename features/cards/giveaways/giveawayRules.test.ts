import { prizePool } from '../adapters/prizePool';
import { giveawayWhen, timeLeft } from './giveawayRules';
import { isResultAnnouncement } from './isResultAnnouncement';

test.each([
  [-1, { d: 0, h: 0, m: 0 }],
  [59_900, { d: 0, h: 0, m: 0 }],
  [90 * 60_000, { d: 0, h: 1, m: 30 }],
  [1440 * 60_000, { d: 1, h: 0, m: 0 }],
])('%d ms before the end', (left, split) => expect(timeLeft(new Date(left).toISOString(), 0)).toEqual(split));

test('the end in words', () =>
  expect(giveawayWhen(new Date(2025, 8, 16, 10, 30).toISOString())).toBe('Tue 16 Sep, 10:30 am'));

test.each([
  ['Caps — winners: Asha. Drawn fairly by the app', true],
  ['Caps — winners: Asha.\nDrawn fairly by the app', false],
  ['Caps - winners: Asha. Drawn fairly by the app', false],
  [null, false],
])('%j announces a draw: %s', (text, is) => expect(isResultAnnouncement(text)).toBe(is));

test.each([
  [['₹5,000', '₹ 2,500'], '₹7,500'],
  [['₹5,000'], null],
  [['₹5,000', 'A cap'], null],
])('the prizes %j are worth %s', (prizes, pool) =>
  expect(
    prizePool(
      prizes.map((prize) => ({ prize })),
      String,
    ),
  ).toBe(pool),
);
