import type { tests as en } from '../en/tests';
import { quizNextAt } from './tests/quizNextAt';
import { topUp } from './tests/topUp';
import type { HindiOf } from '../HindiOf';

export const tests: HindiOf<typeof en> = {
  quizNextAt,
  topUp,
};
