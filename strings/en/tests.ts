import { quizNextAt } from './tests/quizNextAt';
import { topUp } from './tests/topUp';

export const tests = {
  quizNextAt,
  topUp,
};
