/*
 * These tests cover how ledger lines are folded and summed: minutes of one consult become one
 * line, sales fill a trend of twelve steps, and the next payout amount is chosen. The line
 * fixtures carry fixed paise, so totals can be foreseen. The trend gets a fixed `NOW`, which lets
 * ages fall exactly on the borders of steps.
 */
import { goesOutPaise, groupConsultMinutes, salesTrend } from './ledgerLines';

const minute = (consultSessionId: string | null, description: string | null = null) => ({
  consultSessionId,
  description,
  availablePaise: 500,
  heldPaise: 20,
});

test.each([
  ['three minutes of one call', [minute('a'), minute('a'), minute('a')], [3]],
  ['a call that something else divides', [minute('a'), minute(null), minute('a')], [1, undefined, 1]],
  ['two calls in a row', [minute('a'), minute('a'), minute('b')], [2, 1]],
  [
    'minutes that only their words tell',
    [1, 12].map((at) => minute(null, `Consult chat · minute ${at}`)),
    [2],
  ],
])('%s', (_, lines, minutes) => {
  // The copies are compared at the end, since adding minutes up must happen on new objects and not
  // on the caller's lines.
  const before = lines.map((line) => ({ ...line }));
  const grouped = groupConsultMinutes(lines);
  expect(grouped.map((line) => line.minutes)).toEqual(minutes);
  // Each minute brings 500 + 20 paise, and no grouping may lose or double any of it.
  expect(grouped.reduce((sum, line) => sum + line.availablePaise + line.heldPaise, 0)).toBe(
    520 * lines.length,
  );
  expect(lines).toEqual(before);
});

const NOW = Date.parse('2026-07-01T06:00:00Z');
const sale = (age: number, kind: 'sale' | 'refund' = 'sale') => ({
  kind,
  occurredAt: new Date(NOW - age).toISOString(),
  availablePaise: 700,
  heldPaise: 300,
});

// A step is 216,000,000 ms, or 2.5 days. One millisecond less is still place 11, the newest;
// exactly 30 days would be step 12 and is capped into place 0.
test.each([
  ['now', [sale(0), sale(215_999_999)], 11, 2000],
  ['a step ago', [sale(216_000_000)], 10, 1000],
  ['exactly 30 days ago', [sale(2_592_000_000)], 0, 1000],
])('a sale of %s has its place', (_, lines, place, paise) => {
  const steps = salesTrend(lines, NOW);
  expect(steps).toHaveLength(12);
  expect(steps[place]).toBe(paise);
});

test('without sales of the last 30 days there is no trend', () => {
  // An unreadable time gives an age of NaN, which fails both bounds and is skipped like the
  // future, too old and refunded lines.
  const unread = { ...sale(0), occurredAt: 'soon' };
  expect(salesTrend([sale(-1), sale(2_592_000_001), sale(5, 'refund'), unread], NOW)).toEqual([]);
});

// The next run's amount counts only when ready and above zero; otherwise the whole available
// balance is expected.
test.each([
  ['ready', 900, 900],
  ['ready', 0, 5000],
  ['paused', 900, 5000],
] as const)('while a payout is %s with %d paise, %d go out', (state, nextRunPaise, paise) => {
  const payout = { state, nextRunPaise, nextRunAt: '', waitingOnVerificationPaise: 0, pauseDays: 3 };
  expect(goesOutPaise({ availablePaise: 5000, payout })).toBe(paise);
});
