/*
 * Checks how long an opened item remembers its chat post, with times passed in instead of waiting.
 */
import { dropAccount } from '@/core/cache/dropAccount';

import { rememberSourcePost, sourcePostOf } from './sourcePosts';

test('the last post that showed an item is named for half an hour', () => {
  rememberSourcePost('course', 'a', 'first', 0);
  rememberSourcePost('course', 'a', 'second', 1000);
  expect(sourcePostOf('event', 'a', 1000)).toBeUndefined();
  expect(sourcePostOf('course', 'a', 1_801_000)).toBe('second');
  expect(sourcePostOf('course', 'a', 1_801_001)).toBeUndefined();
  // The call before found the entry too old and deleted it, so even an earlier time finds nothing
  // now.
  expect(sourcePostOf('course', 'a', 1000)).toBeUndefined();
});

test('the next account on this phone names no post of the last one', () => {
  rememberSourcePost('product', 'cap', 'post');
  dropAccount();
  expect(sourcePostOf('product', 'cap')).toBeUndefined();
});
