import { pollView } from './pollView';

test.each([
  [
    [1, 1, 1],
    [34, 33, 33],
  ],
  [
    [1, 1, 0, 4],
    [17, 17, 0, 66],
  ],
  [
    [0, 0],
    [0, 0],
  ],
])('the votes %j are shown as %j percent', (counts, percents) => {
  const poll = {
    id: 'poll',
    question: 'When?',
    options: counts.map(String),
    counts,
    myVotes: [],
    multiple: false,
    anonymous: false,
    closesAt: null,
    correctOption: null,
  };
  expect(pollView(poll, true).options.map(({ percent }) => percent)).toEqual(percents);
});
