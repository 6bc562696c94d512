/*
 * Checks the rules for money, time and wording that the consult screens rely on, by calling plain
 * functions with fixed input. Nothing is rendered or fetched, and moments are passed in rather
 * than read from the clock, so results don't depend on the day of the run. The tables hold the
 * edge cases: free time longer than the chat, empty names, look-alike keys.
 */
import {
  afterFeePaise,
  chatMinutes,
  creditRupees,
  paysLeast,
  prepaidMinutesFor,
  shortMoney,
} from './billing';
import { birthLine, prettyAnswer, questionIn } from './cards/answerWords';
import { openingOf, ownWordsIn } from './chat/firstWords';
import { meterOf } from './chat/meter';
import { callWhen, clock, daySpan, inMonth, talkShort } from './consultTimes';
import { lettersOf, pdfFacts, ratingSpread, reportTile } from './consultWords';

// Ten minutes with five free leave five, but the least of eight is paid. Half a free minute takes
// nothing off ten, and a negative free time counts as none. A chat that is wholly free costs 0
// even where the least is 1.
test.each([
  [5, 600, 1, 0],
  [10, 300, 8, 8],
  [10, 30, 1, 10],
  [5, -30, 1, 5],
])('of %i minutes with %i free seconds and %i at least, %i are paid', (minutes, free, least, paid) => {
  expect(prepaidMinutesFor(minutes, free, least)).toBe(paid);
});

// 250 seconds reach into a fifth minute, so five billed minutes are not put down to the least
// length. Nor are they once credits have been given back.
test.each([
  ['50 seconds', 50, 0, true],
  ['four minutes and a bit', 250, 0, false],
  ['50 seconds, with credits given back', 50, 40, false],
])('whether a chat of %s costs its least length', (_, seconds, refundedCredits, isLeast) => {
  const startedAt = new Date(0).toISOString();
  const endedAt = new Date(seconds * 1000).toISOString();
  const paid = { freeSeconds: 0, minMinutes: 5, billedMinutes: 5, refundedCredits };
  expect(paysLeast({ startedAt, endedAt, ...paid })).toBe(isLeast);
});

test('amounts and minutes round as people are told', () => {
  const ran = (seconds: number) =>
    chatMinutes({ startedAt: new Date(0).toISOString(), endedAt: new Date(seconds * 1000).toISOString() });
  // Minutes round to the nearest, but a chat that ran counts as one at least: 20 seconds give 1,
  // 89 give 1 and 90 give 2.
  expect([20, 89, 90].map(ran)).toEqual([1, 1, 2]);
  // 15 credits at 150 paise are 2250 paise, or ₹22.50, told as ₹23.
  expect(creditRupees(15, 150)).toBe('₹23');
  // Rupees go in and paise come out: 15% off 499 leaves 424.15, given as a whole ₹424.
  expect(afterFeePaise(499, 1500)).toBe(42_400);
  expect([99_900, 100_000, 125_000, 12_345_600].map(shortMoney)).toEqual(['₹999', '₹1k', '₹1.3k', '₹123k']);
  expect([ratingSpread([]).avg, ratingSpread([5, 4, 4]).avg]).toEqual([null, 4.3]);
});

test.each([
  ['17 May 1990 · 2:05 pm', 'Will I move?'],
  ['17 May 1990 · 2:05 pm', ''],
  [null, 'Will I · move?'],
])('after a start with %p in front, %p is the member’s own again', (born, words) => {
  // The last case has the separator inside the member's own words. With no birth line in front,
  // nothing may be cut off there.
  expect(ownWordsIn(openingOf(born, words)!, born)).toBe(words);
});

test('times read as on this device', () => {
  // These times have no zone, so they are read as local ones and the test holds wherever it runs.
  expect(daySpan('2026-09-07T19:00:00', '2026-09-07T19:25:00')).toBe('Mon 7 Sep, 7:00–7:25 pm');
  expect(callWhen('2026-09-07T12:00:00')).toBe('Mon 7 Sep, 12 pm');
  expect([clock(67.9), clock(3723), talkShort(3600), talkShort(-5)]).toEqual([
    '1:07',
    '1:02:03',
    '1h 0m',
    '0m',
  ]);
  // Months are counted as year × 12 + month, so December 2025 and January 2026 are one apart
  // across the new year. The same month a year earlier is twelve apart and is not "this".
  expect(inMonth('2025-12-20T12:00:00', 'last', new Date(2026, 0, 31))).toBe(true);
  expect(inMonth('2025-01-20T12:00:00', 'this', new Date(2026, 0, 31))).toBe(false);
});

test('names and reports get their short forms', () => {
  expect(['meera', ' Asha  K Rao ', ''].map(lettersOf)).toEqual(['ME', 'AR', '']);
  const pages = (count: number) => `${count} pages`;
  // A zero counts as not known and drops out with its separator; with neither fact left the line
  // is null.
  expect([pdfFacts(4, 1_048_576, pages), pdfFacts(0, 500, pages), pdfFacts(0, 0, pages)]).toEqual([
    '1.0 MB · 4 pages',
    '1 KB',
    null,
  ]);
  expect(['Marriage in 2027', 'नया साल', 'Yearning'].map((title) => reportTile(title).icon)).toEqual([
    'heart',
    'cal',
    'receipt',
  ]);
});

const answers = (given: Record<string, string>) =>
  Object.entries(given).map(([key, value]) => ({
    key,
    label: key,
    type: 'text' as const,
    required: true,
    value,
    section: null,
  }));

test('birth details and the question are found by whole words of their keys', () => {
  // "tobacco" holds "tob" and "face_mask" holds "ask", yet neither may be taken for a birth time
  // or a question. The empty pob adds no part to the birth line.
  const items = answers({
    tobacco: 'No',
    face_mask: 'Clay',
    dob: '1990-05-17',
    tob: '14:05',
    pob: '',
    ask_first: 'When?',
  });
  expect([birthLine(items), questionIn(items)]).toEqual([['17 May 1990', '2:05 pm'], 'When?']);
  // Only padded times are rewritten; "6:40" and "2024-3-5" stay as they were typed.
  expect(['00:05', '12:00', '6:40', '2024-3-5'].map(prettyAnswer)).toEqual([
    '12:05 am',
    '12:00 pm',
    '6:40',
    '2024-3-5',
  ]);
});

test('the meter counts the free minute, what is billed and what the wallet still pays, by the server’s clock', () => {
  const session = { startedAt: '2026-09-07T10:00:00Z', freeSeconds: 60, creditsPerMinute: 25 };
  // The last argument is how far the server is ahead in milliseconds: 5000 turns 10:00:25 into
  // 10:00:30.
  const at = (now: string, billedMinutes: number, balanceCredits: number) =>
    meterOf({ now, balanceCredits, session: { ...session, billedMinutes } as never }, 5000);
  // 30 of the 60 free seconds are left, and 140 credits at 25 pay five whole minutes: 30 + 300 =
  // 330.
  expect(at('2026-09-07T10:00:25Z', 0, 140)).toMatchObject({ seconds: 30, freeLeft: 30, secondsLeft: 330 });
  // Three minutes have gone: one free and two billed, both used up. 30 credits pay for one more
  // whole minute, hence 60 seconds and the low mark.
  expect(at('2026-09-07T10:02:55Z', 2, 30)).toMatchObject({ freeLeft: 0, secondsLeft: 60, low: true });
});
