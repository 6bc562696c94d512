import type { MessagePoll } from '@/contract/groupMessage';
import { en } from '@/strings/en';

import { pollDeadline } from './pollDeadline';
import { pollView } from './pollView';

const poll: MessagePoll = {
  id: 'poll',
  question: 'When?',
  options: ['Five', 'Six', 'Seven'],
  counts: [1, 7],
  myVotes: [],
  multiple: false,
  anonymous: false,
  closesAt: null,
  correctOption: null,
};

test.each([
  [[1, 1, 1], '33%* 33%* 33%*'],
  [[1, 7], '13% 88%* 0%'],
  [[], '0% 0% 0%'],
])('the votes %j are shown as %s', (counts, shown) => {
  const { options } = pollView({ ...poll, counts }, true);
  expect(options.map(({ percent, leads }) => percent + (leads ? '*' : '')).join(' ')).toBe(shown);
});

test.each<[string, Partial<MessagePoll>, boolean, boolean]>([
  ['before my vote', {}, false, false],
  ['after it', { myVotes: [1] }, true, false],
  ['a quiz that I answered', { myVotes: [1], correctOption: 0 }, true, true],
  ['once it is over', { closesAt: new Date(1000).toISOString() }, true, true],
])('results and lock: %s', (_, change, showsResults, locked) =>
  expect(pollView({ ...poll, ...change }, false, 1000)).toMatchObject({ showsResults, locked }),
);

test('a quiz gives nothing away before my answer, and marks by each option’s own number', () => {
  const marksOf = (myVotes: number[]) =>
    Object.fromEntries(
      pollView({ ...poll, correctOption: 0, myVotes }, false).options.map(({ text, mark }) => [text, mark]),
    );
  expect(marksOf([])).toEqual({ Five: null, Six: null, Seven: null });
  expect(marksOf([2])).toEqual({ Five: 'right', Six: 'other', Seven: 'wrong' });
});

test('the right answer of a quiz does not always stand first; an order that is its author’s own stays', () => {
  const options = ['Five', 'Six', 'Seven', 'All of these'];
  const shown = (correctOption: number) =>
    pollView({ ...poll, options, correctOption }, false).options.map(({ text }) => text);
  expect(shown(0)).not.toEqual(options);
  expect(shown(3)).toEqual(options);
});

test('closing times', () => {
  expect(pollDeadline(new Date(2026, 0, 5, 0, 30), en)).toBe('Mon 12:30 am');
  expect(pollDeadline(new Date(2026, 0, 5, 12), en, 'at')).toBe('Monday at 12 pm');
});
