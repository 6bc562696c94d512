/*
 * Checks which sentence feeLine picks for a fee, seen from 15 March. Each case changes a few facts
 * of one plain fee that was due on the 10th, so the table shows which fact outweighs which.
 */
import { shortDateTime } from '@/core/format/shortDate';
import { batches } from '@/strings/en/batches';

import { feeLine } from './feeLine';

const day = (date: number) => `2026-03-${date}T08:00:00.000Z`;
const fee = {
  dueAt: day(10),
  pausesAt: null,
  lapsesAt: null,
  overdue: false,
  waits: false,
  firstPayment: false,
};

// A first payment reads as paused even before its pause date, but for other fees the flag alone is
// not enough: with a pause on the 20th, the line still says how to keep the place. The lapse at
// 20:00 UTC on the 17th is 1:30 am on the 18th in India.
test.each([
  [true, { firstPayment: true, pausesAt: day(20) }, batches.feePaused],
  [true, { pausesAt: day(12), overdue: true }, batches.feePaused],
  [true, { oneTime: true, pausesAt: day(12), overdue: true }, batches.feePausedOnce],
  // A day of India's calendar.
  [
    false,
    { firstPayment: true, lapsesAt: '2026-03-17T20:00:00.000Z', pausesAt: day(20) },
    batches.awaitingLine('18 Mar'),
  ],
  [true, { pausesAt: day(20), overdue: true }, batches.feeDueKeep('10 Mar', '20 Mar')],
  [false, { pausesAt: day(12), overdue: true }, batches.feeOverdue('12 Mar')],
  [false, { pausesAt: day(12) }, batches.feeDue('10 Mar')],
])('on 15 March, paused %p with %j', (paused, facts, line) =>
  expect(feeLine({ ...fee, ...facts }, paused, Date.parse(day(15)), batches, 'en')).toBe(line),
);

test('abroad it names the moment at which that day ends in India', () => {
  // Minus five hours from UTC stands for a phone abroad.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(300);
  const facts = { ...fee, firstPayment: true, lapsesAt: '2026-03-18T18:29:59.000Z' };
  const line = feeLine(facts, false, Date.parse(day(15)), batches, 'en');
  expect(line).toBe(batches.awaitingLine(shortDateTime(facts.lapsesAt)));
  expect(line).toMatch(/\d:\d\d [ap]m/);
  jest.restoreAllMocks();
});
