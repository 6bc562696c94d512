import type { Community } from '@/contract/community';

import { rulesAfter } from './rulesAfter';
import { changeOf, rulesOnTopOf, valuesOf } from './settingsValues';

const community = {
  name: 'Riverside Runners',
  description: null,
  niche: 'fitness',
  rules: 'Be kind',
  welcomeMessage: 'Hello',
  theme: null,
  languages: ['en'],
  quietHours: { start: '23:00', end: '06:00', tz: 'Asia/Kolkata' },
} as unknown as Community;
const opened = valuesOf(community);

test.each([
  ['nothing but blanks', { description: '  ', name: ' Riverside Runners ' }, {}],
  ['a welcome message of blanks', { welcomeMessage: ' ' }, { welcomeMessage: null }],
  ['quiet hours turned off', { quiet: false }, { quietHours: null }],
  ['later nights', { start: '23:30' }, { quietHours: { start: '23:30', end: '06:00', tz: 'Asia/Kolkata' } }],
])('%s', (_, typed, sent) => {
  expect(changeOf(opened, { ...opened, ...typed })).toEqual(sent);
});

test('a rule that a colleague has added meanwhile stays, and one taken away here is gone', () => {
  const edit = { shown: 'Be kind\nNo ads', typed: 'Be very kind' };
  expect(rulesOnTopOf('Be kind\nNo ads\nCome early', edit)).toBe('Be very kind\nCome early');
});

const rule = (key: number, text: string) => ({ key, text });

test.each([
  ['typing', 'Be very kind', ['Be very kind', 'No ads']],
  ['Enter in the middle', 'Be\nkind', ['Be', 'kind', 'No ads']],
  [
    'a pasted list',
    'Be kind\r\nCome early\n\nBring water',
    ['Be kind', 'Come early', 'Bring water', 'No ads'],
  ],
])('rules after %s', (_, text, expected) => {
  const rules = [rule(1, 'Be kind'), rule(2, 'No ads')];
  const after = rulesAfter(rules, 1, text);
  expect(after.map((each) => each.text)).toEqual(expected);
  expect(new Set(after.map(({ key }) => key)).size).toBe(after.length);
});
