import { renderHook } from '@testing-library/react-native';

import type { ReportOrder } from '@/contract/consults';
import { keyFor } from '@/features/intake/questions';

import { ageLabel, ageTopic, askedIn, hoursUntil } from './AnswerQuestion';
import { othersWords, waiting } from './answerInWriting';
import { hoursLeft } from './OrderRow';
import { reportTemplatesFor, templateFields } from './templates';
import { pdfNameOf } from './usePdf';
import { useReadyBy } from './useReadyBy';
import { useShownOrder } from './useShownOrder';

const years = (range: string) => `${range} years`;
const age = (value: string | null) => ageLabel([{ key: 'child_age', value }], years);

test('an age is a topic of the answer unless it is a story', () => {
  const story = 'He is 3 years and 2 months, but was born seven weeks too early';
  const topic = (value: string) => ageTopic([{ key: 'child_age', value }], years);
  expect([topic('3-5'), topic(story), topic('')]).toEqual([['3-5 years'], [], []]);
});

test('an age is told in years only where it is a range', () => {
  expect([age('3-5'), age('3 – 5 '), age(' 4 '), age('  '), age(null)]).toEqual([
    '3-5 years',
    '3 – 5 years',
    '4',
    null,
    null,
  ]);
});

test('waiting questions are told apart by their words, also where the creator asks in Hindi', () => {
  const key = keyFor('आपका सवाल', 'long_text', []);
  const item = { key, label: 'आपका सवाल', type: 'long_text', required: true, section: null } as const;
  expect(askedIn([{ ...item, value: 'बेटा रात में क्यों जागता है?' }])).toBe('बेटा रात में क्यों जागता है?');
});

test('hours are rounded up, and a time that has passed is late', () => {
  const now = Date.parse('2026-03-09T10:00:00Z');
  const due = (minutes: number) => new Date(now + minutes * 60_000).toISOString();
  expect([90, 0.001, 0, -30].map((minutes) => hoursUntil(due(minutes), now))).toEqual([2, 1, 0, 0]);
  expect([hoursLeft(due(30), now), hoursLeft(due(-61), now), hoursLeft(undefined, now)]).toEqual([
    1,
    -1,
    null,
  ]);
});

test('a change that did not come in time is no longer promised', async () => {
  const { result } = await renderHook(useReadyBy);
  const told = [60_000, -60_000].map((ms) => result.current(new Date(Date.now() + ms).toISOString()));
  expect(told).toEqual([expect.stringMatching(/^Ready by /), expect.stringMatching(/^It was due /)]);
});

test('templates ask each question once, in the order of their presets', () => {
  expect([reportTemplatesFor('fitness'), reportTemplatesFor(), reportTemplatesFor(null)]).toEqual([
    [],
    [],
    [],
  ]);
  const match = reportTemplatesFor('spiritual_astrology')[2]!;
  const keys = templateFields(match, {}).map(({ key }) => key);
  expect(keys).toEqual([...new Set(keys)]);
  expect([keys[0], keys.at(-1)]).toEqual(['full_name', 'question']);
});

test.each([
  ['Career 2025 - full', 'Career_2025_full.pdf'],
  ['कुंडली', '_.pdf'],
])('%s is saved as %s', (title, name) => expect(pdfNameOf(title)).toBe(name));

const opened: ReportOrder = {
  id: 'plan',
  status: 'in_progress',
  reportType: { id: 'type', title: 'A plan' },
  isMine: false,
  member: { name: 'Arjun Patel', alias: 'Arjun', avatarKey: null, membershipId: null },
  createdAt: '2026-03-09T10:00:00Z',
  intakeAnswerId: 'told',
  draft: 'Run',
};
const sent = { status: 'delivered', deliveredAt: '2026-03-09T11:00:00Z', draft: null } as const;

test.each([
  ['nobody has written', {}, {}, null],
  ['a colleague has written', { draft: 'Run less' }, {}, 'Run less'],
  ['I have read that', { draft: 'Run less' }, { seen: 'Run less' }, null],
  ['they have written more since', { draft: 'Run less, Arjun' }, { seen: 'Run less' }, 'Run less, Arjun'],
  ['my own words arrived without an answer', { draft: 'Run a' }, { tried: 'Run a ' }, null],
  ['a colleague has sent the draft as it was', { ...sent, feedback: 'Run' }, {}, 'Run'],
  ['a colleague has sent a file', { ...sent, uploadId: 'file' }, {}, 'PDF'],
  ['my own answer was sent', { ...sent, feedback: 'Run a lot' }, {}, null],
])('an answer is not written over when %s', (_, since, mine, shown) => {
  const now = { ...opened, ...since };
  expect(othersWords(now, { opened, text: 'Run a lot', ...mine })).toBe(shown);
  // What was typed stays in the list, whoever sends theirs.
  expect(waiting([now], { plan: mine })).toEqual([now]);
});

test('what is due first is written first, what has no date yet comes last', () => {
  const [none, late, soon] = [undefined, '2026-03-09T12:00:00Z', '2026-03-08T12:00:00Z'].map((dueAt) => ({
    ...opened,
    dueAt,
  }));
  expect(waiting([none!, late!, soon!], {})).toEqual([soon, late, none]);
});

test('a report that was sent is no longer to be written', () => {
  expect(waiting([{ ...opened, ...sent, feedback: 'Run' }], {})).toEqual([]);
});

test('a late report that nobody has begun is written when it is asked for', () => {
  const late: ReportOrder = { ...opened, status: 'late_refunded', draft: null };
  expect([waiting([late], {}), waiting([late], {}, late.id)]).toEqual([[], [late]]);
});

test('an answer goes on with whom it was begun, whatever comes in meanwhile', async () => {
  const [asked, urgent, other] = ['asked', 'urgent', 'other'].map((id) => ({ ...opened, id }));
  const list = (...all: ReportOrder[]) => ({
    all,
    waiting: all.filter(({ draft }) => draft),
    isFetching: false,
  });
  const { result, rerender } = await renderHook(
    (orders: ReturnType<typeof list>) => useShownOrder(orders, 'asked'),
    {
      initialProps: { ...list(other!), isFetching: true },
    },
  );
  const shown: (string | undefined)[] = [];
  // The older list lacked the one that was asked for; once that is sent, the next one stays.
  const done = { ...asked!, draft: null };
  for (const next of [list(other!, asked!), list(done, other!), list(done, urgent!, other!)]) {
    await rerender(next);
    shown.push(result.current[0]?.id);
  }
  expect(shown).toEqual(['asked', 'other', 'other']);
});
