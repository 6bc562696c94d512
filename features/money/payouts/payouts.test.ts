/*
 * Pins down what payouts show and send: the four steps of a payout, the two spreadsheet files, the
 * account form, and whether money that came back still asks its creator for something. One payout
 * on its way to the bank is the base, and the cases lay their differences over it, so a change to
 * that base moves many expectations. The texts are English and compared word for word.
 */
import type { Payout, PayoutStatement } from '@/contract/earnings';
import { stringsFor } from '@/strings/stringsFor';

import { accountBody, EMPTY, expectedAccount, firstRunAfter, wrongFields } from './accountForm';
import { payoutsCsv, statementCsv } from './payoutFiles';
import { payoutSteps } from './payoutSteps';
import { needsFix, sentAgainOn } from './sentAgain';

const strings = stringsFor('en');
const at = '2026-12-23T05:30:00.000Z';

const payout: Payout = {
  id: 'p1',
  amountPaise: 98_000,
  status: 'processing',
  scheduledFor: at,
  sentAt: at,
  utr: null,
  late: false,
  expectedBy: null,
  paidAt: null,
  returnedAt: null,
  createdAt: at,
  account: null,
};

// The third column joins the states of the four steps in order, the fourth is the title of the
// third step. Failure wins over lateness, and without `sentAt` the second step stays at "now".
test.each<[string, Partial<Payout>, string, string]>([
  ['on its way', {}, 'done done now next', 'On its way to your bank'],
  ['late', { late: true }, 'done done now next', 'Late: your bank is still working on it'],
  ['in the bank', { status: 'settled', paidAt: at }, 'done done done done', 'On its way to your bank'],
  ['failed, though late', { status: 'failed', late: true }, 'done done now next', 'It didn’t arrive'],
  ['never sent', { status: 'failed', sentAt: null }, 'done now now next', 'It didn’t arrive'],
  ['still to go out', { status: 'scheduled', sentAt: null }, 'done now next next', 'On its way to your bank'],
])('a payout that is %s', (_, more, states, third) => {
  const steps = payoutSteps({ ...payout, ...more }, undefined, strings, () => undefined);
  expect(steps.map(({ state }) => state).join(' ')).toBe(states);
  expect(steps[2]!.title).toBe(third);
  expect(steps[3]!.title).toBe('In your bank');
});

test('a statement is written for a spreadsheet, and runs nothing in it', () => {
  const line = { occurredAt: at, kind: 'sale' as const, description: null, orderId: null, amountPaise: 5 };
  const statement: PayoutStatement = {
    periodFrom: null,
    periodTo: at,
    sales: 1,
    lines: [line, { ...line, description: '=1+1, "so"', orderId: 'o1', amountPaise: -250 }],
  };
  // Amounts go from paise to rupees: 5 is 0.05 and -250 is -2.50. A null leaves its cell empty.
  // The apostrophe makes a spreadsheet read `=1+1` as text, and the comma and quotes in it need
  // the quoted cell with doubled quotes.
  expect(statementCsv(statement, { sale: 'Sale' })).toBe(
    `date,what,description,order,amount_inr\n${at},Sale,,,0.05\n${at},Sale,"'=1+1, ""so""",o1,-2.50`,
  );
});

test('the file of payouts has the day on which the bank got each, also over the end of a financial year', () => {
  const settled = { ...payout, status: 'settled' as const, scheduledFor: '2027-03-30T05:30:00.000Z' };
  // 19:00 UTC on 31 March is 00:30 on 1 April in India, so the day must be the Indian one, and
  // that of `paidAt` rather than of `scheduledFor`.
  expect(payoutsCsv([{ ...settled, utr: 'N1', paidAt: '2027-03-31T19:00:00.000Z' }, payout])).toBe(
    'date,status,utr,account,amount_inr\n2027-04-01,settled,N1,,980.00\n2026-12-23,processing,,,980.00',
  );
});

test('an account is sent as its bank knows it, and shown masked', () => {
  const bank = { ...EMPTY, holder: ' Meera Joshi ', number: ' 5010 0123 7890 ', ifsc: ' hdfc0000128 ' };
  expect(wrongFields(bank)).toEqual([]);
  expect(accountBody(bank)).toEqual({
    kind: 'bank',
    holderName: 'Meera Joshi',
    accountNumber: '5010 0123 7890',
    ifsc: 'HDFC0000128',
  });
  expect(expectedAccount(bank)).toMatchObject({
    maskedAccount: '••••7890',
    status: 'pending',
    bankName: null,
  });
  const upi = { ...EMPTY, kind: 'upi' as const, upi: ' Meera@okHDFC ' };
  // The holder was left empty, so that is the one field named as wrong; the UPI address passes
  // with spaces around it and keeps its capitals.
  expect(wrongFields(upi)).toEqual(['holder']);
  expect(expectedAccount(upi)).toMatchObject({ maskedAccount: 'Meera@okHDFC', ifsc: null });
  expect(wrongFields({ ...EMPTY, number: '12345678', ifsc: 'HDFC1' })).toEqual(['holder', 'number', 'ifsc']);
});

test('payouts go out again on the first payout day after the pause', () => {
  const day = 86_400_000;
  const run = Date.parse(at);
  // A pause of 3 days begun four days before the run ends one day ahead of it, so that run is
  // kept. Begun two days before, it ends a day too late, and the next run is seven days on.
  expect(firstRunAfter(at, 3, run - 4 * day)).toBe(at);
  expect(firstRunAfter(at, 3, run - 2 * day)).toBe(new Date(run + 7 * day).toISOString());
});

test('a payout that came back asks for nothing once its money went out again', () => {
  const back = { ...payout, status: 'reversed', returnedAt: '2026-12-24T05:30:00.000Z' } as const;
  const later = { ...payout, id: 'p2', sentAt: '2026-12-30T05:30:00.000Z' };
  expect([needsFix(back, [back]), needsFix(back, [later, back]), needsFix(later, [later, back])]).toEqual([
    true,
    false,
    false,
  ]);
  // A later payout that failed as well has not brought the money to anyone, so it does not count
  // as sent again.
  expect(sentAgainOn(back, [{ ...later, status: 'failed' }, back])).toBeNull();
});

// The day of the account is compared with `sentAt`, 23 December 05:30, and not with the return on
// the 24th. So an account set at 12:00 on the 23rd already puts things right, while one that
// failed never does.
test.each([
  ['was there before', '2026-12-01', 'verified', true],
  ['is new', '2026-12-25', 'pending', false],
  ['was changed while it was on its way', '2026-12-23T12:00:00.000Z', 'verified', false],
  ['is new, but unknown to the bank', '2026-12-25', 'failed', true],
] as const)('a payout that came back, while the account %s', (_, addedAt, status, expected) => {
  const back = { ...payout, status: 'failed', returnedAt: '2026-12-24T05:30:00.000Z' } as const;
  const account = { ...expectedAccount({ ...EMPTY, holder: 'Meera' }), addedAt, status };
  expect(needsFix(back, [back], account)).toBe(expected);
});
