import { ageLabel, hoursUntil } from './AnswerQuestion';
import { hoursLeft } from './OrderRow';
import { reportTemplatesFor, templateFields } from './templates';
import { pdfNameOf } from './usePdf';

const years = (range: string) => `${range} years`;
const age = (value: string | null) => ageLabel([{ key: 'child_age', value }], years);

test('an age is told in years only where it is a range', () => {
  expect([age('3-5'), age('3 – 5 '), age(' 4 '), age('  '), age(null)]).toEqual([
    '3-5 years',
    '3 – 5 years',
    '4',
    null,
    null,
  ]);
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
