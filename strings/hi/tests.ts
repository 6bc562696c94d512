/*
 * Combines the Hindi test strings with a few summary lines. On a shared key, making overrides
 * taking, and the entries written here override both.
 */
import { making } from './tests/making';
import { taking } from './tests/taking';
import type { tests as en } from '../en/tests';
import { quizNextAt } from './tests/quizNextAt';
import { topUp } from './tests/topUp';
import type { HindiOf } from '../HindiOf';

export const tests: HindiOf<typeof en> = {
  ...taking,
  ...making,
  hubOpen: (count) => `${count} टेस्ट देना बाकी`,
  hubLine: (count) => `${count} टेस्ट`,
  hubEmpty: 'अपना पहला टेस्ट बनाएँ',
  quizNextAt,
  topUp,
};
