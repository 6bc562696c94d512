import { requestClock, requestLane, stepsOf } from './requestRules';

const now = Date.parse('2026-12-26T10:00:00.000Z');
const MINUTE = 60_000;

test.each([
  [0, { kind: 'overdue' }],
  [30, { kind: 'hours', n: 1 }],
  [23 * 60 + 59, { kind: 'hours', n: 23 }],
  [24 * 60, { kind: 'days', n: 1 }],
  [47 * 60 + 59, { kind: 'days', n: 1 }],
])('with %i minutes left the clock says %o', (minutes, said) => {
  expect(requestClock(new Date(now + minutes * MINUTE).toISOString(), now)).toEqual(said);
});

test('only orders and appeals have lanes of their own', () => {
  expect(['order', 'appeal', 'privacy', undefined].map(requestLane)).toEqual([
    'order',
    'appeal',
    'access',
    'access',
  ]);
});

test.each([
  ['waiting_on_user', null, 'in_progress', 3],
  ['closed', null, 'resolved', 3],
  ['in_progress', 149900, 'in_progress', 4],
  ['quoted', 149900, 'quoted', 4],
] as const)('a request that is %s, with the price %s, stands at “%s”', (status, quotePaise, step, count) => {
  const { steps, at } = stepsOf({ status, quotePaise });
  expect([steps[at], steps.length]).toEqual([step, count]);
});
