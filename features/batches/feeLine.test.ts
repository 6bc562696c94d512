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

test.each([
  [true, { firstPayment: true, pausesAt: day(20) }, batches.feePaused],
  [true, { pausesAt: day(12), overdue: true }, batches.feePaused],
  // A day of India's calendar, also on phones abroad.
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
