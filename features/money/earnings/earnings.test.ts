import type { EarningsSummary, LedgerLine, Payout } from '@/contract/earnings';
import { rupees } from '@/core/format/rupees';
import { stringsFor } from '@/strings/stringsFor';

import { sourcesOf } from './earnedWith';
import { lastDaysRows } from './lastDays';
import { lineParts, statementAmount, statementMeta } from './ledgerWords';
import { nextPayoutSteps } from './NextPayout';
import { insteadOfDay } from './ReadyMoney';

const strings = stringsFor('en');
const { earnings, manageTab } = strings;

const summary: EarningsSummary = {
  availablePaise: 0,
  heldPaise: 0,
  salesLast30Paise: 100_000,
  creditsLast30Paise: 0,
  creditsLast30Count: 0,
  feeLast30Paise: 5000,
  storeFeeLast30Paise: 0,
  gatewayChargeLast30Paise: 0,
  refundsLast30Paise: 0,
  gstLast30Paise: 0,
  earnedLast30Paise: 95_000,
  payout: {
    state: 'ready',
    nextRunAt: '2026-12-30T05:30:00.000Z',
    nextRunPaise: 0,
    waitingOnVerificationPaise: 0,
    pauseDays: 3,
  },
  payoutAccount: null,
};

const line: LedgerLine = {
  id: 'l1',
  kind: 'sale',
  availablePaise: 47_405,
  heldPaise: 0,
  holdReason: null,
  feeBps: 805,
  storeFeePaise: null,
  storeFeeStore: null,
  gatewayChargePaise: null,
  itemName: '10K squad',
  description: null,
  orderId: null,
  communityId: 'c1',
  consultSessionId: null,
  payerName: null,
  occurredAt: '2026-12-24T05:30:00.000Z',
};

test.each<[string, Partial<EarningsSummary>, string[]]>([
  ['a plain month', {}, ['+₹1,000', '+₹0', '−₹50', '₹0']],
  ['more fees back than taken', { feeLast30Paise: -500 }, ['+₹1,000', '+₹0', '+₹5', '₹0']],
  [
    'a store, charges and refunds',
    { storeFeeLast30Paise: 1500, gatewayChargeLast30Paise: 200, refundsLast30Paise: 10_000 },
    ['+₹1,000', '+₹0', '−₹50', '−₹15', '−₹2', '−₹100'],
  ],
])('the last 30 days: %s', (_, more, ends) => {
  const rows = lastDaysRows({ ...summary, ...more }, 'fitness', strings);
  expect(rows.map((row) => row.ends?.[0]?.text)).toEqual(ends);
});

test.each([
  [0, 'HDFC Bank', 'Goes out to HDFC Bank'],
  [100, 'HDFC Bank', undefined],
  [0, null, manageTab.wide.money.paidToNone],
])('the day of a payout is named once there is money for it: %d paise to %s', (availablePaise, to, said) => {
  expect(insteadOfDay({ ...summary, availablePaise }, to, manageTab.wide.money)).toBe(said);
});

test('money that came back is named first, until its creator has changed the account', () => {
  const payoutAccount = {
    kind: 'bank',
    maskedAccount: '••••4417',
    status: 'verified',
    holderName: 'Meera Joshi',
    ifsc: null,
    bankName: 'HDFC Bank',
    addedAt: '2026-12-01T00:00:00.000Z',
  } as const;
  const back: Payout = {
    id: 'p1',
    amountPaise: 1_812_500,
    status: 'failed',
    scheduledFor: '2026-12-26T05:30:00.000Z',
    sentAt: '2026-12-26T05:30:00.000Z',
    utr: null,
    late: false,
    expectedBy: null,
    paidAt: null,
    returnedAt: '2026-12-27T04:30:00.000Z',
    createdAt: '2026-12-26T00:30:00.000Z',
    account: payoutAccount,
  };
  const said = (own: Partial<EarningsSummary>) =>
    insteadOfDay({ ...summary, payoutAccount, ...own }, 'HDFC Bank', manageTab.wide.money, [back]);
  expect(said({})).toContain('₹18,125 didn’t reach your bank');
  expect(said({ payoutAccount: { ...payoutAccount, addedAt: '2026-12-28T00:00:00.000Z' } })).toBe(
    'Goes out to HDFC Bank',
  );
});

test('how it is worked out adds up to the paisa, where whole rupees would not', () => {
  // A first week of a small shop: 9,896 − 959 is not 8,936.
  const first = { salesLast30Paise: 989_560, feeLast30Paise: 95_936 };
  const rows = lastDaysRows({ ...summary, ...first }, null, strings, rupees);
  expect(rows.map((row) => row.ends?.[0]?.text)).toEqual(['+₹9,895.60', '+₹0', '−₹959.36', '₹0']);
});

test('a statement line tells its fee, and what is held or taken of it', () => {
  const of = (more: Partial<LedgerLine>) =>
    statementMeta({ ...line, ...more }, 'now', earnings, manageTab.wide.money);
  expect(of({})).toBe('now · 8.1% fee');
  expect(of({ feeBps: 750, heldPaise: 9950, holdReason: 'delivery_pending' })).toBe(
    'now · 7.5% fee · held until delivered',
  );
  expect(of({ feeBps: null, storeFeePaise: -1500, storeFeeStore: 'Google Play' })).toBe(
    'now · Google Play took ₹15',
  );
  expect(lineParts({ ...line, storeFeePaise: 1500 }, earnings)).toBe('');
});

test('a sale that is held and then released counts once in a statement', () => {
  const held = { ...line, availablePaise: 0, heldPaise: 90_000 };
  const released = { ...line, kind: 'release', availablePaise: 90_000, heldPaise: 0 } as const;
  expect([held, released].map(statementAmount)).toEqual(['+₹900', '₹900']);
});

test.each<[string, Partial<EarningsSummary>, string]>([
  ['nothing yet', {}, 'now next next next'],
  ['all held', { heldPaise: 5 }, 'done now next next'],
  ['some ready, some held', { heldPaise: 5, availablePaise: 5 }, 'done done now next'],
])('the way of money: %s', (_, more, states) => {
  const steps = nextPayoutSteps({ e: { ...summary, ...more } }, manageTab.wide.money, 'Wednesday');
  expect(steps.map(({ state }) => state).join(' ')).toBe(states);
});

test('what earned it counts what is held, takes refunds off and knows no payouts', () => {
  const lines = [
    line,
    { ...line, availablePaise: 0, heldPaise: 500, itemName: 'Cap' },
    { ...line, kind: 'release' as const, availablePaise: 500, itemName: 'Cap' },
    { ...line, kind: 'refund' as const, availablePaise: -47_405 },
    { ...line, kind: 'payout' as const, availablePaise: -900, itemName: null },
    ...['Riya · May', 'Riya · June', 'Dev · June'].map((itemName) => ({
      ...line,
      id: itemName,
      itemName,
      earnedWith: 'Maths',
      availablePaise: 900,
    })),
    ...['one', 'one', 'two'].map((consultSessionId, at) => ({
      ...line,
      id: String(at),
      kind: 'credit_spend' as const,
      itemName: null,
      consultSessionId,
      availablePaise: 700,
    })),
  ];
  expect(sourcesOf(lines, (kind) => kind)).toEqual([
    { name: 'Maths', sales: 3, earnedPaise: 2700 },
    { name: 'credit_spend', sales: 2, earnedPaise: 2100 },
    { name: 'Cap', sales: 1, earnedPaise: 500 },
    { name: '10K squad', sales: 1, earnedPaise: 0 },
  ]);
});
