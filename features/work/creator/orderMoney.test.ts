/*
 * Checks which rows count as money and how the sums are made, against a fixed `NOW` so that the 30
 * days do not shift with the day of the run.
 */
import { makingCount, moneyOf, moneyRows } from './orderMoney';

const NOW = Date.parse('2026-09-20T12:00:00Z');
const DAY = 86_400_000;
const ago = (days: number) => new Date(NOW - days * DAY).toISOString();

// The first 'a' wins, so it is still being made and the count is 1.
test('each request with money counts once, and only those under way are being made', () => {
  const rows = moneyRows([
    { id: 'a', status: 'proof_sent' },
    { id: 'b', status: 'delivered' },
    { id: 'a', status: 'delivered' },
    { id: 'c', status: 'cancelled' },
    { id: 'd', status: 'disputed' },
  ]);
  expect(rows.map(({ id }) => id)).toEqual(['a', 'b', 'd']);
  expect(makingCount(rows)).toBe(1);
});

// 'last' sits exactly on the edge and counts: 30 + 2 = 32. 'old' is a day too late for the sum but
// keeps its line.
test('what was released counts for 30 days after it was accepted, and stays a line', () => {
  const one = (id: string, heldPaise: number, releasedPaise: number, days: number | null) => ({
    id,
    heldPaise,
    releasedPaise,
    acceptedAt: days === null ? null : ago(days),
    updatedAt: ago(days ?? 0),
  });
  const all = [
    one('old', 0, 500, 31),
    one('none', 0, 0, 1),
    one('last', 0, 30, 30),
    one('held', 7, 2, 3),
    one('new', 100, 0, null),
  ];
  const { heldPaise, recentPaise, lines } = moneyOf(all, NOW);
  expect([heldPaise, recentPaise]).toEqual([107, 32]);
  expect(lines.map(({ id }) => id)).toEqual(['new', 'held', 'last', 'old']);
});
