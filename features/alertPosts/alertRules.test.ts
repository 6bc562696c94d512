import { level } from '@/core/posts/alertFigures';
import { deadlineOf } from '@/core/posts/deadlineOf';
import { parseLevel } from '@/core/posts/typedLevels';

import { looksLikeHttpsLink, parsePricePaise, withHttps } from './alertFields';
import { extraText, monogram, summaryLines } from './alertTexts';

test.each([
  [259_200_000, { tone: 'meta', days: 3 }],
  [259_199_999, { tone: 'gold', days: 2 }],
  [86_400_000, { tone: 'gold', days: 1 }],
  [86_399_999, { tone: 'red', days: 0, hours: 23 }],
  [3_599_999, { tone: 'red', minutes: 60 }],
  [1, { unit: 'minutes', minutes: 1 }],
  [0, { tone: 'closed', unit: 'closed' }],
])('a deadline %d ms away', (left, deadline) =>
  expect(deadlineOf(new Date(left).toISOString(), 0)).toMatchObject(deadline),
);

test('no deadline is none, one that cannot be read is over', () =>
  expect(['', 'soon'].map((at) => deadlineOf(at).unit)).toEqual(['none', 'closed']));

test('figures are grouped the Indian way', () => expect(level(123456.789)).toBe('1,23,456.79'));

test('typed prices, levels and links', () => {
  expect(['₹ 1,299', '0', '', '-4', '₹'].map(parsePricePaise)).toEqual([129900, 0, ...Array(3)]);
  expect(['24,410.5', '0', 'x'].map(parseLevel)).toEqual([24410.5, undefined, undefined]);
  const links = [' jobs.example/a ', 'http://jobs.example', 'jobs'].map(withHttps);
  expect(links.map(looksLikeHttpsLink)).toEqual([true, false, false]);
});

test('short forms of names and summaries', () => {
  expect([' ', 'stride', 'stride sports club'].map(monogram)).toEqual(['?', 'ST', 'SS']);
  expect(summaryLines('• a\n\n - b\n* c\n· d\ne')).toEqual(['a', 'b', 'c', 'd']);
});

test.each([
  ['Pune', 'Baner, Pune, India', null],
  [' Pune ', 'Punekar Foods', 'Pune'],
  ['पुणे', 'पुणा', 'पुणे'],
  ['…', undefined, null],
])('"%s" beside "%s" adds %s', (text, other, extra) => expect(extraText(text, other)).toBe(extra));
