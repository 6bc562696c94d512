import { keepHyphens, shortQuestion } from './weekTitle';

test.each([
  ['Is the market bad for beginners??', 'market'],
  ['When is the next class?', 'the next class'],
  ['What are the best stocks to buy now?', 'the best stocks'],
  ['Why no class today?', 'Why no class today'],
])('“%s” is about “%s”', (question, topic) => expect(shortQuestion(question)).toBe(topic));

test('only hyphens between letters stop breaking', () =>
  expect(keepHyphens('check-in 10-day a-b-c')).toBe('check\u2011in 10-day a\u2011b-c'));
