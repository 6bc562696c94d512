/*
 * Checks the wording of answer times and which items of an answer are shown. A small builder makes
 * text items, so each case names only what matters to it.
 */
import type { IntakeAnswerItem } from '@/contract/intake';

import { answerMeta, callTime, shownItems } from './answerMeta';

/**
 * The later spread lets a case replace any default, such as required for an unanswered question
 * that must still be shown.
 */
const item = (value: IntakeAnswerItem['value'], more: Partial<IntakeAnswerItem> = {}): IntakeAnswerItem => ({
  key: 'k',
  type: 'text',
  label: '',
  section: null,
  required: false,
  value,
  ...more,
});

// The spaces and small letters in the name show that the comparison ignores both. The empty
// optional item is dropped, while the empty required one stays. With the name alone nothing would
// be left, so it is shown after all.
test('a name that stands above is not said twice, unless it is all there is', () => {
  const name = item(' ananya rao ');
  const missing = item(null, { required: true });
  expect(shownItems([name, item('Pune'), item(null), missing], 'Ananya Rao')).toEqual([
    item('Pune'),
    missing,
  ]);
  expect(shownItems([name], 'Ananya Rao')).toEqual([name]);
});

// The times carry no zone and are therefore read as local time, so the expected hours hold
// wherever the tests run.
test.each([
  ['2026-03-09T18:00:00', 'Mon 9 Mar, 6 pm'],
  ['2026-03-09T18:30:00', 'Mon 9 Mar, 6:30 pm'],
  ['2026-03-09T00:05:00', 'Mon 9 Mar, 12:05 am'],
])('a call at %s is told as %s', (at, text) => expect(callTime(at)).toBe(text));

test('an answer tells what it was given for', () => {
  // Holds the clock at 10 March 2026, so the date wording can't depend on the day of the run.
  jest.useFakeTimers({ now: Date.parse('2026-03-10') });
  const words = { consultChat: 'Chat', forMeta: (title: string, time: string) => `${title}, ${time}` };
  const at = '2026-03-09T18:00:00';
  const meta = (kind: string) => answerMeta({ updatedAt: at, forItem: { kind, title: null, at } }, words);
  expect([meta('booking'), meta('order')]).toEqual(['Chat, Mon 9 Mar, 6 pm', 'Chat, 9 Mar']);
  jest.useRealTimers();
});
