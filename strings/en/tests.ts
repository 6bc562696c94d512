/*
 * Joins the texts for taking and making tests; where keys clash, making replaces taking, and the
 * entries written after both replace either.
 */
import { making } from './tests/making';
import { taking } from './tests/taking';
import { quizNextAt } from './tests/quizNextAt';
import { topUp } from './tests/topUp';

export const tests = {
  ...taking,
  ...making,
  hubOpen: (count: number) => `${count} open to take`,
  hubLine: (count: number) => (count === 1 ? '1 test' : `${count} tests`),
  hubEmpty: 'Set your first test',
  quizNextAt,
  topUp,
};
