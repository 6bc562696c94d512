import type { CreditEntry } from '@/contract/purchases';
import { demoPlanList } from '@/service/money/demoPlanList';
import { subs } from '@/strings/en/subs';

import { creditRowHead, groupRows } from './credits/creditRows';
import { duePaise, monthlyPaise, monthlyTotalPaise, stateOfPlan, statusTextOf } from './plans/planRules';

const entry = (credits: number, group?: string): CreditEntry => ({
  id: '',
  kind: 'credit_spend',
  credits,
  group,
  createdAt: '',
});

test('only neighbouring minutes of one consult become one row', () => {
  const entries = [
    entry(-5, 'a'),
    entry(-5, 'a'),
    entry(-5, 'a'),
    entry(10, 'consult_refund:a'),
    entry(-5, 'a'),
    entry(3),
    entry(0),
  ];
  expect(groupRows(entries).map((row) => [row.credits, row.consultMinutes, creditRowHead(row)])).toEqual([
    [-15, 3, 'spent'],
    [10, 1, 'refunded'],
    [-5, 1, 'spent'],
    [3, 0, 'earned'],
    [0, 0, 'spent'],
  ]);
  expect(entries[0]?.credits).toBe(-5);
});

test.each([
  [99900, 'year', 8325],
  [150, 'year', 13],
  [149900, 'quarter', 49967],
] as const)('%i paise a %s are %i a month', (pricePaise, interval, monthly) => {
  expect(monthlyPaise({ product: { name: '', pricePaise, interval } })).toBe(monthly);
});

test('plans that have ended, will end, rest, stand still or never began cost nothing a month', () => {
  expect(monthlyTotalPaise(demoPlanList())).toBe(9900 + 24900 + 8325 + 4900);
  const unpaid = demoPlanList().map((plan) => ({
    ...plan,
    graceEndsAt: plan.graceEndsAt && plan.currentPeriodEnd,
  }));
  expect(monthlyTotalPaise(unpaid)).toBe(24900 + 8325 + 4900);
  expect(monthlyTotalPaise(demoPlanList().map((plan) => ({ ...plan, standsStill: true })))).toBe(0);
});

test('a plan costs what its next payment takes: at another price from then on, and less while a discount runs', () => {
  const plan = demoPlanList().find(({ pendingChange }) => pendingChange)!;
  const discount = { percent: 20, cyclesLeft: 2 };
  const change = {
    ...plan.pendingChange!,
    startsAt: new Date(Date.parse(plan.currentPeriodEnd) + 1).toISOString(),
  };
  expect(duePaise(plan)).toBe(99900);
  expect(duePaise({ ...plan, discount })).toBe(79920);
  expect(duePaise({ ...plan, pendingChange: change })).toBe(12900);
  expect(monthlyTotalPaise([{ ...plan, discount, pendingChange: null }])).toBe(10320);
});

test.each(['imported', 'store'] as const)(
  'a plan of the kind "%s" is shown as ending once it stops',
  (kind) => {
    const plan = demoPlanList().find((each) => (kind === 'store' ? each.route === kind : each.imported))!;
    expect([stateOfPlan(plan), stateOfPlan({ ...plan, cancelAtPeriodEnd: true })]).toEqual([kind, 'ending']);
  },
);

test('a break that ends by itself names its day, as it ends with a payment', () => {
  const plan = demoPlanList().find(({ status }) => status === 'paused')!;
  const textOf = (pausedUntil: string | null) => statusTextOf({ ...plan, pausedUntil }, subs);
  const day = `${new Date().getFullYear()}-01-05T10:00:00.000Z`;
  expect([textOf(day), textOf(null)]).toEqual(['Paused until 5 Jan', 'Paused']);
});
